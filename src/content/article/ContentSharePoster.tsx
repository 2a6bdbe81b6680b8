import { CodeWithTitle, PosterFrame, type PosterProps } from '../../kit/poster/PosterFrame'

interface ContentSharePosterProps extends PosterProps {
  dataImg?: string
  /** The content's title. */
  desc?: string
  /** A line under the nickname. */
  tipsLabel?: string
  /** A line under the title. */
  codeTips?: string
}

/** The poster of an article, a video or a topic. */
export function ContentSharePoster(props: ContentSharePosterProps) {
  const {
    dataImg,
    desc,
    codeUrl,
    tipsLabel = '我发现了一篇好文，推荐给你',
    codeTips = '长按识别查看',
    ...sharer
  } = props
  return (
    <PosterFrame {...sharer} isLow tips={tipsLabel} picture={dataImg}>
      <CodeWithTitle codeUrl={codeUrl} title={desc} hint={codeTips} />
    </PosterFrame>
  )
}
