import { BackHandler } from 'react-native';
import { BackPressChain } from './BackPressChain';
import type { BackPress } from './types';

const line = new BackPressChain();
// Android only; an unhandled press exits the app.
BackHandler.addEventListener('hardwareBackPress', line.press);

export const backPress: BackPress = line;
