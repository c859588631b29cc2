export const CardListType = {
  GRID: 'grid',
  VERTICAL: 'vertical',
  HORIZONTAL: 'horizontal',
} as const;
export type CardListType = (typeof CardListType)[keyof typeof CardListType];
