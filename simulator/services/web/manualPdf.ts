/*
 * Holds the chapters of the manual, which the web page shows too, and draws each on a PDF page of
 * its own.
 */
import { pdfOf, write } from './pdf'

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

/**
 * A fill colour lasts until the next one, so the title is white on the band and the lines dark.
 * The page numeral comes from a string of four characters; a fifth chapter needs one more there.
 */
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

/** One page for each chapter. */
export const manualPdf = () => pdfOf(manualChapters.map(drawing))
