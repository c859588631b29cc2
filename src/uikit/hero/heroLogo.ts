import { variant } from '../styling/variant';
import { defaultHeroLogoHeight, defaultHeroLogoMaxWidth } from '../theme/theme';
import type { Theme } from '../theme/types';

export function getHeroLogoHeight(theme: Theme): number {
  const { heroLogoHeight } = theme;
  return typeof heroLogoHeight === 'number'
    ? heroLogoHeight
    : variant(theme, defaultHeroLogoHeight);
}

export function getHeroLogoMaxWidth(theme: Theme): number {
  const { heroLogoMaxWidth } = theme;
  return typeof heroLogoMaxWidth === 'number'
    ? heroLogoMaxWidth
    : variant(theme, defaultHeroLogoMaxWidth);
}
