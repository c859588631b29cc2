import { Platform } from 'react-native';

/** iOS emits keyboard events when the animation starts, Android only after it ends. */
export const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);
