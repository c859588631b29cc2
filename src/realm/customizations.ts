import type { RealmCustomizations } from './types';

interface Customizations {
  fonts: { cardTitle: { scale: number; weight: string } };
}

export function getRealmCustomizations(
  record: { customizations?: RealmCustomizations } | null | undefined,
): Customizations {
  const cardTitle = record?.customizations?.fonts?.cardTitle;
  return {
    fonts: { cardTitle: { scale: cardTitle?.scale || 1, weight: cardTitle?.weight || 'normal' } },
  };
}

export function getRealmFontSize(size: number, scale?: number): number {
  return size * (scale || 1);
}
