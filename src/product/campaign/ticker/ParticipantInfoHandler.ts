export interface Participant {
  headImg?: string | null
  nickname?: string | null
}

export interface WinnerLine {
  img?: string | null
  suffixStr: string
}

/** Turns a campaign's lists of users into what the ticker draws. */
export class ParticipantInfoHandler {
  /** `winnerSuffix` follows the nickname of who has got the product. */
  constructor(private readonly winnerSuffix = '') {}

  rebuildViewerData(users: Participant[]) {
    return users.flatMap(({ headImg }) => headImg || [])
  }

  rebuildWinnerData(users?: Participant[] | null): WinnerLine[] {
    return (users ?? []).map(({ headImg, nickname }) => ({
      img: headImg,
      suffixStr: `${nickname ?? ''}${this.winnerSuffix}`
    }))
  }
}
