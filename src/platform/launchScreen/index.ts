import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** The native splash screen, shown until the app has rendered. */
export const launchScreen = {
  /** Keeps it visible until `hide`; otherwise it hides on the first render. */
  keep(): void {
    preventAutoHideAsync().catch(() => {});
  },
  hide(): void {
    hideAsync().catch(() => {});
  },
};
