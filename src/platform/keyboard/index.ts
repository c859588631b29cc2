import { Keyboard } from 'react-native';
import { HIDE, SHOW } from './keyboardEvents';
import type { KeyboardModule } from './types';

export const keyboard: KeyboardModule = {
  dismiss: () => Keyboard.dismiss(),
  onShow: listener =>
    Keyboard.addListener(SHOW, ({ endCoordinates }) => listener(endCoordinates.height)),
  onHide: listener => Keyboard.addListener(HIDE, () => listener()),
};
