import { Keyboard, Platform } from 'react-native';
import type { KeyboardFacility } from './types';

const isIos = Platform.OS === 'ios';

export const keyboard: KeyboardFacility = {
  dismiss: () => Keyboard.dismiss(),
  onShow: listener =>
    Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', ({ endCoordinates }) =>
      listener(endCoordinates.height),
    ),
  onHide: listener =>
    Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => listener()),
};
