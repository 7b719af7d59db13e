import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet} from 'react-native'
import ReactNativeBlobUtil from 'react-native-blob-util'
import Pdf from 'react-native-pdf'
import {quietly} from './quietly'
import type {PagedDocumentProps} from './types'

const {fs} = ReactNativeBlobUtil

/**
 * Downloads the document itself instead of passing its address to the viewer, so that the download is cancelled and the
 * file deleted on unmount.
 */
export function PagedDocument({address, onProgress, onCount, onPage, onFail}: PagedDocumentProps) {
  const [file, setFile] = useState<string>()
  const progressed = useEffectEvent(onProgress)
  const failed = useEffectEvent(onFail)

  useEffect(() => {
    const path = `${fs.dirs.CacheDir}/document-${Date.now()}.pdf`
    let isWanted = true
    const download = ReactNativeBlobUtil.config({path}).fetch('GET', address)
    download.progress((received, total) => progressed(Number(received), Number(total)))
    download.then(
      answer => {
        if (!isWanted) return
        if (answer.info().status === 200) setFile(path)
        else failed()
      },
      () => isWanted && failed(),
    )
    return () => {
      isWanted = false
      quietly(() => download.cancel())
      quietly(() => fs.unlink(path))
    }
  }, [address])

  return (
    file && (
      <Pdf
        source={{uri: `file://${file}`}}
        enablePaging
        onLoadComplete={onCount}
        onPageChanged={onPage}
        onError={onFail}
        style={styles.document}
      />
    )
  )
}

const styles = StyleSheet.create({document: {flex: 1, width: '100%'}})
