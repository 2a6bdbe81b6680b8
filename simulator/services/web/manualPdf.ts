import type { RawReply } from '../route'

export const MANUAL_PDF = '/services/documents/manual.pdf'

export const manualChapters = [
  {
    title: '安全须知',
    lines: ['请使用独立且可靠接地的插座。', '清洁或移动产品前，请先切断电源。', '儿童须在成人看护下使用。']
  },
  {
    title: '安装与联网',
    lines: ['放在平整通风处，四周留出十厘米。', '接通电源，长按联网键三秒。', '打开手机应用，按提示添加设备。']
  },
  {
    title: '清洁与保养',
    lines: ['外壳用柔软的湿布擦拭即可。', '滤网等耗材请按应用提醒更换。', '长期不用时，请断电并保持干燥。']
  },
  {
    title: '保修说明',
    lines: ['整机保修一年，主要部件保修三年。', '保修期自签收之日起计算。', '电子订单即为保修凭证。']
  }
]

const hex = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')
const write = (text: string, size: number, top: number) => `BT /F1 ${size} Tf 40 ${595 - top} Td <${hex(text)}> Tj ET`

const drawing = ({ title, lines }: (typeof manualChapters)[number], index: number) =>
  [
    '0.16 0.75 0.79 rg 0 485 420 110 re f 1 g',
    write('澜朵产品使用说明书', 13, 42),
    write(title, 28, 84),
    '0.2 g',
    ...lines.map((line, row) => write(line, 17, 170 + row * 44)),
    '0.6 g',
    write(`第${'一二三四'[index]}页`, 11, 565)
  ].join('\n')

/** As many Chinese documents do, it names a font and brings none. */
const font = `<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [
<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 4 >>
/FontDescriptor << /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [0 -200 1000 900] /ItalicAngle 0
/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >> >> ] >>`

/** One page for each chapter. Objects 1 to 3 are catalogue, page tree and font; then each page and its drawing. */
export function manualPdf(): RawReply {
  const kids = manualChapters.map((_chapter, index) => `${4 + index * 2} 0 R`)
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${kids.length} /Kids [${kids.join(' ')}] /MediaBox [0 0 420 595] >>`,
    font,
    ...manualChapters
      .map(drawing)
      .flatMap((stream, index) => [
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
