import { Keyboard } from 'react-native';
import type { KeyboardFacility } from './types';

export const keyboard: KeyboardFacility = {
  dismiss: () => Keyboard.dismiss(),
  addListener: (event, listener) =>
    Keyboard.addListener(event, ({ endCoordinates }) => listener(endCoordinates.height)),
};
