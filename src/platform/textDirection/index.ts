import { I18nManager } from 'react-native';

/** The layout direction; on native a change applies after a restart. */
export const textDirection = {
  get isRTL(): boolean {
    return I18nManager.isRTL;
  },
  set(isRTL: boolean, _language: string): void {
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },
};
