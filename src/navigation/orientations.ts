/** The two interface orientations. */
export const NavigationOrientations = { LANDSCAPE: 'landscape', PORTRAIT: 'portrait' } as const;
export type NavigationOrientations =
  (typeof NavigationOrientations)[keyof typeof NavigationOrientations];

/** Where the top of a phone in landscape points. */
export const LandscapeSides = { LEFT: 'left', RIGHT: 'right' } as const;
export type LandscapeSides = (typeof LandscapeSides)[keyof typeof LandscapeSides];
