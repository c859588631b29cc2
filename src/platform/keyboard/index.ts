import { Keyboard } from 'react-native';
import { HIDE, SHOW } from './keyboardEvents';
import type { KeyboardFacility } from './types';

export const keyboard: KeyboardFacility = {
  dismiss: () => Keyboard.dismiss(),
  onShow: listener =>
    Keyboard.addListener(SHOW, ({ endCoordinates }) => listener(endCoordinates.height)),
  onHide: listener => Keyboard.addListener(HIDE, () => listener()),
};
