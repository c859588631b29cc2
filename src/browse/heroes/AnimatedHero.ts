/** How the previews behind heroes go, in milliseconds unless it says otherwise. */
export const AnimatedHero = {
  /** From the moment a preview may show until it is loaded. */
  PLAYBACK_DELAY: 2000,
  /** Of a video; live previews go on. */
  PLAYBACK_LIMIT: 60_000,
  /** Of the picture, out and in. */
  FADE_DURATION: 500,
  /** Of what follows the scrolling of the page. */
  SCROLL_DEBOUNCE: 50,
  /** The hero counts as seen until so much of it has gone, in percent. */
  VISIBILITY_PERCENTAGE: 80,
} as const;
