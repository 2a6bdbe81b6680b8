/** Colours that belong together: for words, for strong grounds, for walls and for soft grounds. */
export interface Tone {
  ink: string
  strong: string
  wall: string
  soft: string
}

const tone = (ink: string, strong: string, wall: string, soft: string): Tone => ({ ink, strong, wall, soft })

const tones = [
  tone('#0F5C66', '#2BA6B2', '#BFE3E6', '#E9F7F8'),
  tone('#8A3A16', '#E07B4F', '#F8D8C6', '#FEF1EA'),
  tone('#274A8C', '#4E7FD0', '#C6D8F3', '#EDF3FD'),
  tone('#55357F', '#8D68BF', '#DDCDF0', '#F5EFFB'),
  tone('#76560A', '#DDA52B', '#F6E3AE', '#FDF7E4'),
  tone('#2B6529', '#5BA558', '#CBE6C6', '#EFF8ED')
]

/** Any number names one. */
export const toneOf = (number: number) => tones[number % tones.length] ?? tone('', '', '', '')
