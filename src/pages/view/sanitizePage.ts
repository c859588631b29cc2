/*
 * Turns an untyped API response into a page whose known fields have the expected types, dropping
 * what doesn't fit instead of rejecting the whole page. Small parsers return the usable part of a
 * value or undefined, and `either`, `listOf`, `shape` and `named` combine them into schemas.
 * Elements hold attributes and attributes can hold elements, so parsing recurses between
 * `parseElement` and `attributes`. `sanitizePage` throws when there is no element list, whereas
 * `sanitizeItems` and `sanitizePaging` fall back to an empty array or object.
 */
import { LoggerService } from '#/base/logging/LoggerService';
import type { ContentItem, Paging } from '#/content/types';
import { isRecord } from '#/lib/isRecord';
import type { CMSElement } from '#/uikit/elements/types';
import { isElement } from '../engine/elements';
import type { ViewPage } from './types';

/** Returns the usable part of a value; undefined if there is none. */
type Parser = (value: unknown) => unknown;
type Schema = Readonly<Record<string, Parser>>;

const text: Parser = value => (typeof value === 'string' ? value : undefined);
const flag: Parser = value => (typeof value === 'boolean' ? value : undefined);
/**
 * `Number.isFinite` doesn't convert, so the string `'5'` is refused, as are `NaN` and the
 * infinities.
 */
const number: Parser = value => (Number.isFinite(value) ? value : undefined);
const numberAsText: Parser = value => (Number.isFinite(value) ? String(value) : undefined);
const record: Parser = value => (isRecord(value) ? value : undefined);

/**
 * The first parser with a result wins. `??` keeps falsy results: for 0, `primitive` gets undefined
 * from `text`, then 0 from `number`, and `flag` isn't tried.
 */
const either =
  (...parsers: Parser[]): Parser =>
  value =>
    parsers.reduce<unknown>((parsed, parse) => parsed ?? parse(value), undefined);

/**
 * Drops unusable items but keeps the order: `listOf(text)(['a', 1, 'b'])` gives `['a', 'b']`. An
 * empty array stays an empty array, and a non-array gives undefined.
 */
const listOf =
  (parse: Parser): Parser =>
  value =>
    Array.isArray(value) ? value.map(parse).filter(item => item !== undefined) : undefined;

/** An object whose listed fields have their own parsers; `others` parses the rest. */
const shape =
  (schema: Schema, others: Parser = value => value ?? undefined): Parser =>
  value => {
    if (!isRecord(value)) return undefined;
    const fields = Object.entries(value).map(([name, field]) => {
      // The own-property check matters for a field named `constructor`, say, which would otherwise
      // find an inherited function and use it as its parser.
      const parse = (Object.hasOwn(schema, name) && schema[name]) || others;
      return [name, parse(field)] as const;
    });
    // Removes undefined fields altogether, so that spreading the result over defaults doesn't
    // erase them.
    return Object.fromEntries(fields.filter(([, field]) => field !== undefined));
  };

/**
 * The names are split on any whitespace, so a list may span lines, but it mustn't start or end
 * with whitespace, or an empty name would join the schema.
 */
const named = (parse: Parser, names: string): Schema =>
  Object.fromEntries(names.split(/\s+/).map(name => [name, parse]));

/**
 * Keeps the type that was sent: 7 stays a number. `caption` turns the same 7 into `'7'`.
 */
const id = either(text, number);
const caption = either(text, numberAsText);
const primitive = either(text, number, flag);

const element: Parser = value => (isElement(value) ? parseElement(value) : undefined);
const slot = either(element, listOf(element));

const actionData = shape({
  ...named(id, 'id videoId seriesId lastSeen'),
  ...named(text, 'url type title tab from query accessLevel watchStatus universalLink'),
  ...named(number, 'progress watchProgress'),
  currentSearch: shape({}, caption),
  facets: shape({}, listOf(caption)),
  metadata: record,
  trailers: listOf(shape({ id, type: text })),
  watchlists: listOf(record),
});
const action = shape({ type: text, data: actionData });
/** An entry of `actions` is either an action or the description of a button that has one. */
const actionEntry = shape({ ...named(text, 'type text label'), action, data: actionData });

const paging = shape({ lastSeen: id, moreDataAvailable: flag });

const contentFields = shape({
  id,
  ...named(caption, 'title description longDescription'),
  ...named(text, 'type accessLevel thumbnailUrl posterUrl coverUrl titleUrl titleImageUrl'),
  ...named(listOf(record), 'computedReleases upcomingReleases'),
});
/**
 * An item needs a usable id; without one it is dropped from its list, even if its other fields are
 * fine.
 */
const contentItem: Parser = value =>
  isRecord(value) && id(value['id']) !== undefined ? contentFields(value) : undefined;

/** Attributes mean the same in every element type, so one table covers them all. */
const attributes: Parser = shape(
  {
    ...named(
      text,
      `accessLevel accessibilityLabel activeUnderlineColor align altText artStyle backgroundColor
      color defaultLabel dynamicLabel emptyDescription emptyTitle filterKey format label lessLabel
      moreLabel placeholder placeholderLabel query resizeMode sizeType source state tab testID
      value variant`,
    ),
    ...named(number, 'blur borderRadius fontSizeMultiplier gap gridVersion progress size'),
    ...named(id, 'duration height id numberOfLines targetDate width'),
    ...named(either(caption, element), 'icon text title'),
    ...named(element, 'afterElement back beforeElement buttonActions forward image toggleButton'),
    ...named(slot, 'buttonList content feedback header startDecorator'),
    ...named(listOf(element), 'buttons cards clientSideState elements filters groups tags'),
    ...named(listOf(shape({ ...named(caption, 'label text value') }, primitive)), 'options tokens'),
    action,
    actions: either(slot, shape({}, actionEntry)),
    breakpoints: shape({}, value => attributes(value)),
    'client-replace': shape({}, text),
    formComponentsProps: shape({}, record),
    items: listOf(either(element, contentItem)),
    paging,
    requiredFields: listOf(text),
    review: shape({ username: caption, rating: number, createdAt: id }),
    // A tag uses `false` for its plain look.
    type: value => (value === false ? value : text(value)),
    // These would replace the props that the page manager provides.
    ...named(() => undefined, 'children data pageManager'),
  },
  value => element(value) ?? value ?? undefined,
);

/**
 * Fields not listed here, such as `$type`, pass through `shape`'s default parser, which drops only
 * null and undefined.
 */
const elementFields = shape({
  ...named(text, '$zone $variant'),
  attributes,
  style: shape({}, either(primitive, shape({}, primitive))),
  _transform: shape({ pipeline: listOf(shape({ field: text, steps: listOf(text) })) }),
});

function parseElement(value: CMSElement): CMSElement {
  // Ensures that a parsed element has `attributes`: the empty object survives when they were
  // absent or not an object.
  return { attributes: {}, ...(elementFields(value) as CMSElement) };
}

/**
 * Unlike the other shapes, this one discards fields it doesn't list. `normalize` spreads the page
 * over the view's flags, so a stray `isFetching` in a response would otherwise end up in the
 * state.
 */
const pageFields = shape(
  {
    ...named(listOf(element), 'elements fallbackCards'),
    metadata: shape({ pageTitle: caption, accessibilityTags: listOf(text) }),
    fetchedPageSizes: listOf(number),
    initialAvailableFacets: shape({ preserve: flag, facets: shape({}, listOf(caption)) }),
  },
  () => undefined,
);

/** Drops whatever has the wrong type from a page. Throws if the response isn't a page at all. */
export function sanitizePage(response: unknown): ViewPage & { elements: CMSElement[] } {
  const sent = isRecord(response) ? response['elements'] : undefined;
  if (!Array.isArray(sent)) throw new Error('The page has no elements');
  const page = pageFields(response) as ViewPage & { elements: CMSElement[] };
  // Counts top-level elements only: with three sent and one malformed, it is 1. Nested elements
  // are dropped without a log entry.
  const dropped = sent.length - page.elements.length;
  if (dropped) {
    LoggerService.logError({ message: 'sanitizePage: malformed elements', payload: { dropped } });
  }
  return page;
}

/**
 * Anything but an array gives an empty list.
 */
export const sanitizeItems = (items: unknown): ContentItem[] =>
  (listOf(contentItem)(items) ?? []) as ContentItem[];

export const sanitizePaging = (value: unknown): Partial<Paging> =>
  (paging(value) ?? {}) as Partial<Paging>;
