import { Gallery, type Samples } from './Gallery'

const modules = import.meta.glob<{ default: Samples }>('./*.samples.tsx', { eager: true })
const files = Object.fromEntries(Object.entries(modules).map(([file, module]) => [file, async () => module]))

/** For the build: each piece that loads alone would cut the shop's own code into more pieces too. */
export const KitGallery = () => <Gallery files={files} />
