import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { store } from '#/base/store';
import { LABELS } from '#/labels/LABELS';

/** Throws while the device is offline; the error's message is the label that says so. */
export function verifyConnectionState(): void {
  if (ConnectionStateSelector.getIsOffline(store.getState())) {
    throw new Error(LABELS.unfortunatelyYouAreOffline);
  }
}
