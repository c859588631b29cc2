export const ButtonType = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  INLINE_FLUSH: 'inline_flush',
  ICON_PRIMARY: 'icon_primary',
  ICON_SECONDARY: 'icon_secondary',
  /** Use the realm's button colours, if it has any. */
  COLOR_MANAGEMENT_PRIMARY: 'color_management_primary',
  COLOR_MANAGEMENT_SECONDARY: 'color_management_secondary',
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];
