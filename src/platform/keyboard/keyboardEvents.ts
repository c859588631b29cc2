import { Platform } from 'react-native';

/** An iPhone tells of its keyboard as it starts to move, Android once it is there or gone. */
export const [SHOW, HIDE] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);
