/*
 * Overlays the latest favourite flags from the store on items, lists of items and server-driven
 * pages. The selector reads the flags; the functions then work from the inside out, from one item
 * to a list, an element and a whole page. At each level the input is returned by reference if
 * nothing below it changed, and copied otherwise, so callers can compare by identity and inputs
 * are not mutated.
 */
import type { RootState } from '#/base/store';
import type { ContentId } from './types';

/**
 * The latest favourite flags by content id, merged into anything that shows a favourite. Without
 * this slice in the store, items are unchanged.
 */
export type FavouriteFlags = Record<ContentId, boolean>;

interface Favourable {
  id: ContentId;
  favourite?: boolean;
}

interface ElementWithCards {
  attributes?: { items?: unknown; cards?: unknown } | null;
}

interface PageWithCards {
  elements?: ElementWithCards[];
  fallbackCards?: Favourable[];
}

/**
 * One shared object, so the selector returns the same reference each time while the slice is
 * absent.
 */
const NO_FLAGS: FavouriteFlags = {};

const getFavourites = (state: RootState): FavouriteFlags =>
  (state as { favourites?: FavouriteFlags }).favourites ?? NO_FLAGS;

export const FavouritesSelectors = {
  getState: getFavourites,
  // Returns the one shared selector, since there is no memoised state to keep per caller.
  makeGetState: () => getFavourites,
};

export function getItemWithLatestFavourite<Item extends Favourable>(
  item: Item,
  favourites: FavouriteFlags | undefined,
): Item {
  // `Number` lets the ids '7' and 7 find the same flag.
  const favourite = favourites?.[Number(item.id)];
  return favourite === undefined || favourite === item.favourite ? item : { ...item, favourite };
}

/** Maps an array, returning the same array when no element changed. */
function getArrayWithUpdates<Element>(
  list: Element[],
  update: (element: Element) => Element,
): Element[] {
  const updated = list.map(update);
  // `map` makes a new array even if its elements are the same, so the old one is handed back
  // unless an element differs.
  return updated.some((element, index) => element !== list[index]) ? updated : list;
}

export function getItemsWithLatestFavourites<Item extends Favourable>(
  items: Item[],
  favourites: FavouriteFlags | undefined,
): Item[] {
  return getArrayWithUpdates(items, item => getItemWithLatestFavourite(item, favourites));
}

function getElementWithLatestFavourites<Element extends ElementWithCards>(
  element: Element,
  favourites: FavouriteFlags | undefined,
): Element {
  const { attributes } = element;
  const changes: ElementWithCards['attributes'] = {};
  for (const field of ['items', 'cards'] as const) {
    const list = attributes?.[field];
    // The attributes are untyped, so a field that is missing or not a list is skipped.
    if (!Array.isArray(list)) continue;
    const latest = getItemsWithLatestFavourites(list, favourites);
    if (latest !== list) changes[field] = latest;
  }
  if (!Object.keys(changes).length) return element;
  return { ...element, attributes: { ...attributes, ...changes } };
}

/** Applies the latest favourite flags to the cards of a server-driven page. */
export function getViewWithLatestFavourites<View extends PageWithCards | null | undefined>(
  view: View,
  favourites: FavouriteFlags | undefined,
): View {
  if (!view) return view;
  const { elements, fallbackCards } = view;
  const latestElements =
    elements &&
    getArrayWithUpdates(elements, element => getElementWithLatestFavourites(element, favourites));
  const latestCards = fallbackCards && getItemsWithLatestFavourites(fallbackCards, favourites);
  // Both are also equal when undefined, so a page without elements and cards comes back as it is.
  if (latestElements === elements && latestCards === fallbackCards) return view;
  return {
    ...view,
    ...(elements && { elements: latestElements }),
    ...(fallbackCards && { fallbackCards: latestCards }),
  };
}
