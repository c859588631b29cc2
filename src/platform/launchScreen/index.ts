import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** What the system shows until the application has drawn something of its own. */
export const launchScreen = {
  /** Keeps it until `hide`; without this it goes with the first drawing. */
  keep(): void {
    preventAutoHideAsync().catch(() => {});
  },
  hide(): void {
    hideAsync().catch(() => {});
  },
};
