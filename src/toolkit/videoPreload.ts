let loader: HTMLVideoElement | undefined

/** Lets go of the video that was fetched ahead. */
export function dropPreloadedVideo() {
  loader?.removeAttribute('src')
  loader?.load()
  loader = undefined
}

/**
 * Fetches the beginning of the video that is to play next, in place of the one before. A browser decides itself how much
 * that is; for a size of 0 it reads only the file's head.
 */
export function preloadVideo(address: string, size: number) {
  if (loader?.getAttribute('src') === address) return
  loader ??= document.createElement('video')
  loader.preload = size > 0 ? 'auto' : 'metadata'
  loader.src = address
}
