import { Clipboard as SystemClipboard } from 'react-native';
import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  setText: async text => SystemClipboard.setString(text),
};
