import type { KeyboardFacility } from './types';

export const keyboard: KeyboardFacility = {
  dismiss: () => {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
  onShow: () => ({ remove: () => {} }),
  onHide: () => ({ remove: () => {} }),
};
