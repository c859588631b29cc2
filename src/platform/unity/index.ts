import { NativeModules } from 'react-native';

/** The statistics zone, which a client embeds in its own iOS project. */
export interface UnityView {
  showUnity(): void;
}

export const getUnityView = (): UnityView | undefined => NativeModules.RNUnityViewManager;
