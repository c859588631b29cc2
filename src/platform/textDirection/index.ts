import { I18nManager } from 'react-native';

/** The current layout direction. */
export const textDirection = {
  get isRTL(): boolean {
    return I18nManager.isRTL;
  },
  set(isRTL: boolean, _language: string): void {
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
    // Otherwise the launch's until a restart, while `SystemFrame` changes direction at once: horizontal
    // lists, which read it, would render the cells of the other end.
    Object.assign(I18nManager, { isRTL });
  },
};
