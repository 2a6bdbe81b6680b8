/*
 * Draws the share poster of a manual with a fixed picture and tip, the code and the given title;
 * an empty nickname falls back to UNNAMED_SHARER.
 */
import { CodeWithTitle, PosterFrame, type PosterProps, UNNAMED_SHARER } from '../../kit/poster/PosterFrame'
import { pictures } from '../../settings'

export function InstructionSharePoster({ headImg, nickname, codeUrl, desc }: PosterProps & { desc: string }) {
  return (
    <PosterFrame
      headImg={headImg}
      nickname={nickname || UNNAMED_SHARER}
      tips="我发现了个实用工具，推荐给你"
      picture={pictures.manualShare}
    >
      <CodeWithTitle codeUrl={codeUrl} title={desc} hint="长按识别查看" />
    </PosterFrame>
  )
}
