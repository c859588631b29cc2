import { featureScreens } from './featureTable';
import type { ScreenTable } from './screenTable';

export const getFeatureScreens = (): ScreenTable => featureScreens;
