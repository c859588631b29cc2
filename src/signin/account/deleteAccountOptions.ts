import type { ScreenOptions } from '#/platform/navigation/types';

const FADE = 250;

export const deleteAccountOptions: ScreenOptions = {
  modalPresentationStyle: 'overCurrentContext',
  layout: { backgroundColor: 'rgba(0,0,0,0.8)' },
  animations: {
    showModal: { alpha: { from: 0, to: 1, duration: FADE } },
    dismissModal: { alpha: { from: 1, to: 0, duration: FADE } },
  },
};
