import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {framedBox} from '#/ui/cardBox'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** A framed section of a book's page. */
export const Panel = ({title, children}: {title?: string; children: ReactNode}) => (
  <View style={styles.panel}>
    {title && (
      <CustomText role="heading" style={styles.title}>
        {title}
      </CustomText>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  panel: {
    ...framedBox,
    marginHorizontal: 16,
    padding: 16,
    gap: 12,
  },
  title: {fontSize: 16, lineHeight: 22, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
})
