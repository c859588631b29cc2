import { BackHandler } from 'react-native';
import { BackPressLine } from './BackPressLine';
import type { BackPress } from './types';

const line = new BackPressLine();
// Only Android has such a press; a press without effect leaves the application.
BackHandler.addEventListener('hardwareBackPress', line.press);

export const backPress: BackPress = line;
