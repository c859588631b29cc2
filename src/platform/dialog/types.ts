export interface DialogButton {
  text: string;
  onPress?: () => void;
  style?: 'cancel' | 'default' | 'destructive';
}

export interface DialogRequest {
  title?: string;
  message?: string;
  /** One "OK" when absent. */
  buttons?: DialogButton[];
  /** Whether it can be left without an answer: by back, Escape or a press beside it. */
  cancelable?: boolean;
}
