/** Breaks a text into lines of about `width` letters. */
export function wrap(text: string, width: number) {
  const [indent = ''] = text.match(/^ */) ?? []
  const lines = [indent]
  for (const word of text.trim().split(' ')) {
    const line = lines.at(-1) ?? ''
    const longer = line.trim() ? `${line} ${word}` : line + word
    if (line.trim() && longer.length > width) lines.push(indent + word)
    else lines[lines.length - 1] = longer
  }
  return lines
}

/** Replacements for characters that the font's encoding lacks. */
const REPLACEMENTS: Record<string, string> = {
  '’': "'",
  '“': '"',
  '”': '"',
  '–': '-',
  '−': '-',
  '₹': 'Rs ',
  Ω: 'ohm',
  '…': '...',
}

/** The pages are as narrow as a phone, so that they can be read without zooming. */
const [WIDTH, HEIGHT, LETTERS, LINES] = [400, 640, 52, 27]

/** Creates a PDF with the title on every page. Each chapter is a list of paragraphs, and starts a new page. */
export function pdf(title: string, chapters: string[][]): Buffer {
  const pages = chapters.flatMap(paragraphs => {
    const lines = paragraphs.flatMap(paragraph => wrap(paragraph, LETTERS))
    return Array.from({length: Math.ceil(lines.length / LINES)}, (_, page) =>
      lines.slice(page * LINES, (page + 1) * LINES),
    )
  })
  const text = (line: string) =>
    `(${line.replace(/[^ -~¡-ÿ]/g, sign => REPLACEMENTS[sign] ?? '').replace(/[\\()]/g, '\\$&')}) Tj`
  const contents = pages.map(lines =>
    [
      `BT /F1 10 Tf 32 ${HEIGHT - 40} Td`,
      text(title),
      '/F1 13 Tf 0 -34 Td 20 TL',
      ...lines.map(line => `${text(line)} T*`),
      'ET',
    ].join('\n'),
  )
  const pageNumber = (index: number) => 4 + index * 2
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${pageNumber(index)} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...contents.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F1 3 0 R >> >> /Contents ${pageNumber(index) + 1} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ]

  // The cross-reference table at the end needs the offset of each object.
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${offset}`.padStart(10, '0')
  })
  const start = file.length
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.map(offset => `${offset} 00000 n \n`).join('')}`
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`
  return Buffer.from(file, 'latin1')
}
