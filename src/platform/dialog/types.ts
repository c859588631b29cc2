export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'cancel' | 'default' | 'destructive';
}

export interface DialogRequest {
  title?: string;
  message?: string;
  /** One "OK" when absent, in English in every language. */
  buttons?: DialogButton[];
  /** Whether it can be left without an answer: by back, Escape or a press beside it. */
  cancelable?: boolean;
}

/** The names of loaded fonts; the system's own stands in for one that is missing. */
export interface DialogFonts {
  /** Of the title and the answers. */
  strong?: string;
  text?: string;
}
