export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'cancel' | 'default' | 'destructive';
}

export interface DialogRequest {
  title?: string;
  message?: string;
  /** Defaults to a single, untranslated "OK". */
  buttons?: DialogButton[];
  /** Whether back, Escape or a press outside dismisses it. */
  cancelable?: boolean;
}

/** Loaded font family names; a missing one falls back to the system font. */
export interface DialogFonts {
  /** Used for the title and buttons. */
  strong?: string;
  text?: string;
}
