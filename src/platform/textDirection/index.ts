import { I18nManager } from 'react-native';

/** The direction in which the interface reads; the phone applies a change when the application starts again. */
export const textDirection = {
  get isRTL(): boolean {
    return I18nManager.isRTL;
  },
  set(isRTL: boolean, _language: string): void {
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },
};
