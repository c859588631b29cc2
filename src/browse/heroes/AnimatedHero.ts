/** Settings for hero previews, in milliseconds unless noted otherwise. */
export const AnimatedHero = {
  /** Delay between a preview becoming eligible and loading it. */
  PLAYBACK_DELAY: 2000,
  /** Maximum length of a VOD preview. Live previews have no limit. */
  PLAYBACK_LIMIT: 60_000,
  /** Duration of the image's fade-out and fade-in. */
  FADE_DURATION: 500,
  /** Debounce for the page's scroll handler. */
  SCROLL_DEBOUNCE: 50,
  /** The hero counts as visible until this percentage of it has scrolled off screen. */
  VISIBILITY_PERCENTAGE: 80,
} as const;
