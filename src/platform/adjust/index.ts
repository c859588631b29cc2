import type { LoadAdjust } from './types';

export const loadAdjust: LoadAdjust = () => import('react-native-adjust');
