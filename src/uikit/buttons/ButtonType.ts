/** The kit's button variants. */
export const ButtonType = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  TERTIARY: 'tertiary',
  ICON_PRIMARY: 'icon-primary',
  ICON_SECONDARY: 'icon-secondary',
  ICON_TERTIARY: 'icon-tertiary',
  PILL: 'pill',
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];
