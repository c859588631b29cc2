import type { LoadBatch } from './types';

export const loadBatch: LoadBatch = () => import('@batch.com/react-native-plugin');
