/** The text in lines of about that many letters. */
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

/** The font has the letters of Western Europe. These stand for others. */
const OTHERS: Record<string, string> = {
  '’': "'",
  '“': '"',
  '”': '"',
  '–': '-',
  '−': '-',
  '₹': 'Rs ',
  Ω: 'ohm',
  '…': '...',
}

/** Pages are as narrow as a phone, so that nobody has to zoom. */
const [WIDTH, HEIGHT, LETTERS, LINES] = [400, 640, 52, 27]

/** A small printed book: its title over every page, and chapters of paragraphs, each of which begins a new page. */
export function pdf(title: string, chapters: string[][]): Buffer {
  const pages = chapters.flatMap(paragraphs => {
    const lines = paragraphs.flatMap(paragraph => wrap(paragraph, LETTERS))
    return Array.from({length: Math.ceil(lines.length / LINES)}, (_, page) =>
      lines.slice(page * LINES, (page + 1) * LINES),
    )
  })
  const text = (line: string) =>
    `(${line.replace(/[^ -~¡-ÿ]/g, sign => OTHERS[sign] ?? '').replace(/[\\()]/g, '\\$&')}) Tj`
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

  // Its last part tells where each object begins.
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${place}`.padStart(10, '0')
  })
  const start = file.length
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.map(place => `${place} 00000 n \n`).join('')}`
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`
  return Buffer.from(file, 'latin1')
}
