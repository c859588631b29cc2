import { I18nManager } from 'react-native';

/** `I18nManager.isRTL` is a constant of the launch, but `SystemFrame` changes direction at once. */
let rightToLeft = I18nManager.isRTL;

/** The current layout direction. */
export const textDirection = {
  get isRTL(): boolean {
    return rightToLeft;
  },
  set(isRTL: boolean, _language: string): void {
    rightToLeft = isRTL;
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },
};
