import { BackHandler } from 'react-native';
import { BackPressChain } from './BackPressChain';
import type { BackPress } from './types';

const line = new BackPressChain();
// Only Android has such a press; a press without effect leaves the application.
BackHandler.addEventListener('hardwareBackPress', line.press);

export const backPress: BackPress = line;
