import { textDirection } from '#/platform/textDirection';

export const getSideMenuPosition = (): 'left' | 'right' => (textDirection.isRTL ? 'right' : 'left');
