/** Accessibility roles for screen readers. */
export const AccessibilityRole = {
  ADJUSTABLE: 'adjustable',
  IMAGE: 'image',
  IMAGE_BUTTON: 'imagebutton',
  CHECK_BOX: 'checkbox',
  BUTTON: 'button',
  LINK: 'link',
  LIST: 'list',
  PROGRESS_BAR: 'progressbar',
  TAB: 'tab',
  TEXT: 'text',
  SWITCH: 'switch',
  HEADER: 'header',
  NONE: 'none',
  RADIO: 'radio',
  COMBO_BOX: 'combobox',
} as const;
export type AccessibilityRole = (typeof AccessibilityRole)[keyof typeof AccessibilityRole];

/** Accessibility actions that a screen reader can trigger. */
export const AccessibilityActions = {
  ACTIVATE: 'activate',
  TAP: 'tap',
  DISMISS: 'dismiss',
  ESCAPE: 'escape',
  MAGIC_TAP: 'magicTap',
} as const;
export type AccessibilityActions = (typeof AccessibilityActions)[keyof typeof AccessibilityActions];
