import { fireEvent, screen } from '@testing-library/react-native';
import { isRecord } from '#/lib/isRecord';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';
import { DEFAULT_COMPONENTS } from './defaultComponents';

jest.useFakeTimers();

const text = pageElement('textBlock', { text: 'Final' });
const icon = pageElement('icon', { icon: 'PLAY' });
const action = { type: 'route', data: { id: 1, title: 'Final', url: 'https://example.com' } };
const source = 'https://example.com/original/a.jpg';
const label = { text: 'Final', label: 'close', tokens: [{ key: 'name', value: 'Ann' }] };
const image = {
  source,
  placeholderSource: source,
  width: 9,
  height: 9,
  resizeMode: 'cover',
  blur: 1,
  overlay: text,
  progressBar: text,
};
const star = { name: 'StarSolid', color: '#ffffff', width: 9 };
const tabs = [{ id: 1, title: 'One' }];

/** A valid element of every type. */
const ATTRIBUTES: Record<string, Record<string, unknown>> = {
  bucket: { items: [] },
  button: { ...label, type: 'icon-primary', icon, beforeElement: icon, afterElement: icon, action },
  buttonList: { buttons: [text], isScrollable: true },
  card: {
    type: 'vertical',
    sizeType: 'posters',
    variant: 'square',
    header: [text],
    content: [text],
    startDecorator: text,
    action,
  },
  cardList: {
    type: 'grid',
    cards: [text],
    fallbackCards: [text],
    showFallbackCards: true,
    emptyTitle: 'close',
    emptyDescription: 'close',
    query: 'a',
    shouldAnnounceEmpty: true,
    gap: 1,
    actions: { next: { ...label, action } },
  },
  collapsableText: { text: 'Final', type: 'gradient', expandNumberOfLines: 2, moreLabel: 'more' },
  countdown: { targetDate: '2999-01-01T00:00:00Z', elements: [text], action },
  dateSlider: { back: text, text, forward: text },
  filter: {
    title: text,
    filterKey: 'genre',
    isExpanded: true,
    options: [{ ...label, filterKey: 'genre', value: 'a' }],
  },
  filterList: {
    title: 'Filter',
    filters: [text],
    actions: { apply: { action }, reset: { ...label, action } },
  },
  gridBlock: { type: 'vertical', align: 'center', elements: [text] },
  groupList: { groups: [text], actions: { next: action } },
  header: { ...label, fontSizeMultiplier: 1 },
  hero: {
    artStyle: 'logoWithDescription',
    header: pageElement('image', { source, altText: 'Logo' }),
    image: pageElement('image', { source, backgroundColor: '#101010' }),
    actions: [text],
    content: [text],
  },
  icon: { icon: 'PLAY', size: 9, color: '#ffffff' },
  image,
  imageBackground: image,
  imageOverlay: {
    forceOverlay: true,
    accessLevel: 'GEOBLOCKED',
    text: 'Final',
    description: 'Final',
    allowDescription: true,
    startDate: 1,
  },
  liveIndicator: { duration: '1h' },
  progressBar: { type: 'default', progress: 1, duration: 2, fontSizeMultiplier: 1 },
  rating: {
    rating: 1,
    count: 2,
    gap: 1,
    filledData: star,
    unfilledData: icon,
    accessibilityLabelFormat: '{{rating}}',
  },
  reviewCard: {
    review: { username: 'Ann', rating: 1, createdAt: 1 },
    ratingProps: { count: 1 },
    rating: undefined,
    feedback: text,
    formatDate: undefined,
  },
  reviewForm: {
    defaultReviewData: { username: 'Ann', comment: 'Good', rating: 1 },
    requiredFields: ['comment'],
    allowDisabledSubmit: true,
    validateOnTyping: true,
    maxCommentLength: 9,
    toggleButton: text,
    buttonActions: text,
    setFormState: undefined,
    formComponentsProps: {
      commentInput: {
        label: 'Review',
        numberOfLines: 2,
        validator: { regexValidation: { regex: 'a', errorMsg: 'Wrong' } },
      },
      ratingInput: { label: 'Stars', bottomLabel: 'Pick', count: 1 },
      error: { fontSizeMultiplier: 1 },
    },
  },
  search: {
    value: 'a',
    placeholder: 'Search',
    placeholderLabel: 'close',
    buttonList: text,
    action,
  },
  sectionHeader: { title: 'Final', buttonList: text },
  series: { seasons: { items: tabs } },
  sortList: { title: text, options: [{ ...label, field: 'title', isActive: true }], action },
  tabs: { items: tabs, components: { textBlock: undefined } },
  tag: { type: 'outline', icon, text },
  tagList: { tags: [text, text], separator: icon, containerStyles: {} },
  textBlock: { ...label, numberOfLines: 1, action },
  textblock: { text: 'Final' },
};

/** Attributes that take the place of the page manager's own props. */
const RESERVED = {
  context: undefined,
  data: undefined,
  style: undefined,
  onAction: undefined,
  language: undefined,
};
const WRONG_VALUES = [undefined, null, 'constructor', -7, true, { a: 1 }, ['a', { a: 1 }]];

/** Copies of a value with one part, at any depth, replaced by each wrong value. */
function* corrupt(value: unknown, path = ''): Generator<[string, unknown]> {
  if (!isRecord(value) && !Array.isArray(value)) return;
  for (const [name, part] of Object.entries(value)) {
    const replace = (other: unknown) =>
      Object.assign(Array.isArray(value) ? [] : {}, value, { [name]: other });
    for (const wrong of WRONG_VALUES)
      yield [`${path}.${name} = ${JSON.stringify(wrong)}`, replace(wrong)];
    // These two are covered as elements of their own type.
    if (part === text || part === icon) continue;
    for (const [change, other] of corrupt(part, `${path}.${name}`)) yield [change, replace(other)];
  }
}

/** The test renderer accepts a string outside of a `Text`; a phone throws. */
function expectNoBareStrings(node: ReturnType<typeof screen.toJSON> | string): void {
  if (typeof node === 'string') throw new Error(`"${node}" is outside of a Text`);
  if (Array.isArray(node)) node.forEach(expectNoBareStrings);
  else if (node && node.type !== 'Text') node.children?.forEach(expectNoBareStrings);
}

function interact(): void {
  const views = screen.UNSAFE_root.findAll(({ type }) => typeof type === 'string');
  const [input] = views.filter(({ props }) => props['onChangeText']).slice(-1);
  if (input) fireEvent.changeText(input, 'b');
  const [pressable] = views.filter(({ props }) => props['onClick']).slice(-1);
  if (pressable) fireEvent.press(pressable);
}

it('has a sample for every element type', () => {
  expect(Object.keys(DEFAULT_COMPONENTS).sort()).toEqual(Object.keys(ATTRIBUTES).sort());
});

it.each(Object.entries(ATTRIBUTES))(
  '%s survives each attribute missing or of the wrong type',
  (type, attributes) => {
    const context = {
      filterState: { genre: ['a'] },
      shouldShowFilterPanel: true,
      shouldShowSortPanel: true,
      showReviewForm: true,
    };
    const failures: string[] = [];
    for (const [change, corrupted] of corrupt({ ...RESERVED, ...attributes })) {
      try {
        const { unmount } = renderKitElement(pageElement(type, corrupted as typeof attributes), {
          context,
        });
        interact();
        expectNoBareStrings(screen.toJSON());
        unmount();
      } catch (error) {
        failures.push(`${change}: ${String(error).slice(0, 120)}`);
      }
    }
    expect(failures).toEqual([]);
  },
);
