import { unbuilt } from '#/app/unbuilt';

export interface AlertRequest {
  title?: string;
  description?: string;
  button?: string;
  onPress?: () => void;
}

/** A system alert with one button; while the device is offline it says so instead. */
export function callAlert(_request: AlertRequest): void {
  unbuilt('callAlert');
}

/** Shows a failure in the words that its context has for it, and gives that text. */
export function callErrorAlert(
  _payload: unknown,
  _context: string,
  _tokens?: Record<string, string>,
): string {
  return unbuilt('callErrorAlert');
}
