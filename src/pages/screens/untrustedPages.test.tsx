import { screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { pageElement as element } from '#/testing/renderKitElement';
import { setupTestApp } from '#/testing/setupTestApp';
import type { CMSElement } from '#/uikit/elements/types';
import { setupTestClient } from '../../../mock-server/setupTestClient';
import { DEFAULT_COMPONENTS } from '../engine/defaultComponents';
import { findElement, replaceElement, withAttributes } from '../engine/elements';
import { ViewActions } from '../view/actions';
import { sanitizePage } from '../view/sanitizePage';
import { CMSPageManager } from './CMSPageManager';
import { ContentManagementScreen } from './ContentManagementScreen';

const PAGES = [
  ['search', '/search?query=vallarin'],
  ['grid', '/view/content-grid?gridViewConfigId=1'],
  ['grid', '/view/content-grid?gridViewConfigId=14'],
  ['VOD', '/view?type=VOD&id=900001'],
  ['VOD', '/view?type=VOD&id=21308'],
  ['series', '/view?type=series&id=21'],
  ['schedule', '/view/schedule'],
] as const;
const WRONG_VALUES = [undefined, 7, 'constructor', { a: {} }, [null, { a: {} }, 'a']];

const pages: { type: string; elements: CMSElement[] }[] = [];
const samples = new Map<string, CMSElement>();
let logError: jest.SpyInstance;

beforeAll(async () => {
  const client = await setupTestClient();
  await client.signIn('fan@vantor.example');
  for (const [type, path] of PAGES) {
    const { text } = await client.call(`/api/v1${path}`);
    findElement(JSON.parse(text).elements, found => {
      if (!samples.has(found.$type)) samples.set(found.$type, found);
      return false;
    });
    // One entry for each list is enough, and much quicker to render.
    const shorten = (name: string, value: unknown[]) =>
      ['cards', 'items', 'groups'].includes(name) ? value.slice(0, 1) : value;
    pages.push({ type, elements: JSON.parse(text, shorten).elements });
  }
  await client.service.close();
});
beforeEach(() => {
  logError = jest.spyOn(LoggerService, 'logError').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

const getVariants = (sample: CMSElement): CMSElement[] =>
  WRONG_VALUES.flatMap(value => [
    ...Object.keys(sample.attributes ?? {}).map(name => withAttributes(sample, { [name]: value })),
    { ...sample, attributes: value, style: value } as CMSElement,
  ]);

function renderPage(type: string, elements: unknown[]) {
  const { render, store } = setupTestApp();
  const page = sanitizePage({ elements });
  store.dispatch(ViewActions.fetchSuccess({ ...page, id: '1', viewTemplate: type }));
  return render(<ContentManagementScreen fetchView={() => {}} id="1" page={page} type={type} />);
}

test('the mock server uses every element type', () => {
  expect(Object.keys(DEFAULT_COMPONENTS).filter(type => !samples.has(type))).toEqual([]);
});

test('no element throws with an attribute missing or of the wrong type', () => {
  const { render } = setupTestApp();
  const pageManager = CMSPageManager.init({ type: 'VOD' });
  // Card lists and heroes are rendered in the next test, with their layouts.
  for (const sample of [...samples.values()].filter(({ $zone }) => !$zone || $zone === 'sidebar')) {
    const { elements } = sanitizePage({ elements: getVariants(sample) });
    render(
      <View>{elements.map((one, index) => pageManager.build(one, { key: `${index}` }))}</View>,
    ).unmount();
    expect([sample.$type, logError.mock.calls]).toEqual([sample.$type, []]);
  }
}, 60_000);

test('no layout throws with an attribute missing or of the wrong type', () => {
  for (const { type, elements } of pages) {
    // Every element changes at once, which needs far fewer renders.
    const variants = elements.map(getVariants);
    const rounds = Math.max(...variants.map(({ length }) => length));
    for (let round = 0; round < rounds; round += 1) {
      const changed = elements.reduce(
        (page, one, index) => replaceElement(page, one, variants[index]?.[round] ?? one),
        elements,
      );
      renderPage(type, changed).unmount();
      expect([type, round, logError.mock.calls]).toEqual([type, round, []]);
    }
  }
}, 120_000);

test('unknown, malformed and throwing elements are logged, and the rest shows', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const throwing = element('textBlock', {
    text: 'Broken',
    navigationWrapper: () => JSON.parse('{'),
    action: {},
  });
  const elements = [element('hologram'), throwing, element('textBlock', { text: 'Intact' })];
  renderPage('VOD', [null, ...elements.map(one => ({ ...one, $zone: 'A' }))]);
  expect(screen.getByText('Intact')).toBeTruthy();
  expect(logError.mock.calls.map(([{ message }]) => message)).toEqual([
    'sanitizePage: malformed elements',
    'PageManager: unknown element type',
    'Page: failed to render',
  ]);
});

test.each([
  ['no elements', []],
  ['malformed elements only', [null, 7]],
  ['unknown elements only', [element('hologram')]],
])('a page with %s offers Retry', (_name, elements) => {
  renderPage('VOD', elements);
  expect(screen.getByText('Retry')).toBeTruthy();
});
