import { Gallery, type Samples } from './Gallery'

const files = import.meta.glob<{ default: Samples }>('./*.samples.tsx')

/** For work on the kit: each file loads alone, so that a broken one harms no other. */
export const KitGallery = () => <Gallery files={files} />
