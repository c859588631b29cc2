import type { ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';

export interface SplashProps {
  navigationType?: 'overlay' | 'root';
  animateIn?: boolean;
  animateSplashLogo?: boolean;
  offline?: boolean;
  showThemeSetup?: boolean;
}

export function Splash(_props: SplashProps): ReactNode {
  return unbuilt('Splash');
}
