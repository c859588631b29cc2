import type { Theme } from '../theme/types';
import { CardSizeType } from '../theme/vocabulary';

/** Height/width ratio of each card type, for layout code that reserves space. */
export const CardAspectRatio = {
  DEFAULT: 0.5625,
  POSTERS: 1.5,
  SECTION: 1,
  PLAYLIST: 1.1,
} as const;

interface CardGeometry {
  /** Card width, from the theme. */
  width: (theme: Theme) => number;
  /** Width of a card with a start decorator; undefined if the theme doesn't define it. */
  decoratedWidth: (theme: Theme) => number | undefined;
  /** The decorator's share of that width, in percent. */
  decoratorShare: number;
  /** Height/width ratio of the image. */
  headerRatio: number;
  /** Radius of the focus outline. */
  borderRadius: number;
}

const WIDE: CardGeometry = {
  width: theme => theme.cardWidth,
  decoratedWidth: theme => theme.cardWidth,
  decoratorShare: 18.6,
  headerRatio: 9 / 16,
  borderRadius: 3,
};

const GEOMETRIES: Readonly<Record<CardSizeType, CardGeometry>> = {
  [CardSizeType.DEFAULT]: {
    ...WIDE,
    decoratedWidth: theme => theme.defaultStartDecoratorCardWidth,
  },
  [CardSizeType.POSTERS]: {
    width: theme => theme.postersCardWidth,
    decoratedWidth: theme => theme.postersStartDecoratorCardWidth,
    decoratorShare: 33.8,
    headerRatio: 347 / 248,
    borderRadius: 5,
  },
  [CardSizeType.SECTION]: {
    ...WIDE,
    width: theme => theme.sectionCardWidth,
    decoratedWidth: theme => theme.sectionCardWidth,
    headerRatio: 1,
    borderRadius: 8,
  },
  [CardSizeType.PLAYLIST]: {
    ...WIDE,
    width: theme => theme.playlistCardWidth,
    decoratedWidth: theme => theme.playlistCardWidth,
    headerRatio: 190 / 173,
    borderRadius: 8,
  },
};

export function getCardGeometry(sizeType: string | undefined): CardGeometry {
  const isKnown = sizeType !== undefined && Object.hasOwn(GEOMETRIES, sizeType);
  return isKnown ? GEOMETRIES[sizeType as CardSizeType] : WIDE;
}

/** The width left for the image of a decorated card; 0 if the theme defines no decorated width. */
export function getDecoratedHeaderWidth(theme: Theme, sizeType: string | undefined): number {
  const isPoster = sizeType === CardSizeType.POSTERS;
  const geometry = getCardGeometry(isPoster ? sizeType : CardSizeType.DEFAULT);
  return (geometry.decoratedWidth(theme) ?? 0) * (1 - geometry.decoratorShare / 100);
}
