import type { RawReply } from '../route'

const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')

/** A line of text on a page of 420 by 595 points. */
export const write = (text: string, size: number, top: number, left = 40) =>
  `BT /F1 ${size} Tf ${left} ${595 - top} Td <${hex(text)}> Tj ET`

/** As many Chinese documents do, it names a font and brings none. */
const font = `<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [
<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >>
/W [1 95 500] /FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [0 -200 1000 900] /ItalicAngle 0
/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >> >> ] >>`

/** One page for each drawing. Objects 1 to 3 are catalogue, page tree and font; then each page and its drawing. */
export function pdfOf(drawings: string[]): RawReply {
  const kids = drawings.map((_drawing, index) => `${4 + index * 2} 0 R`)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${kids.length} /Kids [${kids.join(' ')}] /MediaBox [0 0 420 595] >>`,
    font,
    ...drawings.flatMap((stream, index) => [
      `<< /Type /Page /Parent 2 0 R /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + index * 2} 0 R >>`,
      `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`
    ])
  ]
  let text = '%PDF-1.4\n'
  let places = '0000000000 65535 f \n'
  for (const [index, object] of objects.entries()) {
    places += `${String(text.length).padStart(10, '0')} 00000 n \n`
    text += `${index + 1} 0 obj\n${object}\nendobj\n`
  }
  const size = objects.length + 1
  text += `xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF\n`
  return { status: 200, headers: { 'content-type': 'application/pdf' }, text }
}
