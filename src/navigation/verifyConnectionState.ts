import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import { LABELS } from '#/labels/LABELS';

/** Throws while the device is offline; the error message is the label key to display. */
export function verifyConnectionState(): void {
  if (ConnectionStateSelector.getIsOffline(store.getState())) {
    throw new Error(LABELS.unfortunatelyYouAreOffline);
  }
}
