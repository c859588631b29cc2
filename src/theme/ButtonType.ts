export const ButtonType = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  INLINE_FLUSH: 'inline_flush',
  ICON_PRIMARY: 'icon_primary',
  ICON_SECONDARY: 'icon_secondary',
  /** In the realm's own button colours, where it has them. */
  COLOR_MANAGEMENT_PRIMARY: 'color_management_primary',
  COLOR_MANAGEMENT_SECONDARY: 'color_management_secondary',
} as const;
export type ButtonType = (typeof ButtonType)[keyof typeof ButtonType];
