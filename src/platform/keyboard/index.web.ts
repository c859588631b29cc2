import type { KeyboardModule } from './types';

export const keyboard: KeyboardModule = {
  dismiss: () => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  onShow: () => ({ remove: () => {} }),
  onHide: () => ({ remove: () => {} }),
};
