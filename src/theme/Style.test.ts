import type { DisplayMetrics } from 'react-native';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

type Listener = (sizes: { window: DisplayMetrics; screen: DisplayMetrics }) => void;

interface Device {
  width: number;
  height: number;
  isTablet?: boolean;
  isBrowser?: boolean;
  monitor?: [width: number, height: number];
}

/** Loads `Style` for a given device; `turn` rotates the device. */
function measureOn({ width, height, isTablet = false, isBrowser = false, monitor }: Device) {
  const size = (w: number, h: number): DisplayMetrics => ({
    width: w,
    height: h,
    scale: 1,
    fontScale: 1,
  });
  const screen = monitor ? size(...monitor) : size(width, height);
  let onChange: Listener | undefined;
  let features = SupportedFeatures;
  let services = DependencyManager;
  let style: typeof import('./Style').Style | undefined;
  jest.isolateModules(() => {
    const { Dimensions } = require('react-native');
    jest
      .spyOn(Dimensions, 'get')
      .mockImplementation(kind => (kind === 'screen' ? screen : size(width, height)));
    jest.spyOn(Dimensions, 'addEventListener').mockImplementation((_, listener) => {
      onChange = listener as Listener;
    });
    const facts = require('#/platform/device').device;
    Object.assign(facts, { isTablet, isBrowser });
    features = require('#/realm/SupportedFeatures').SupportedFeatures;
    services = require('#/realm/DependencyManager').DependencyManager;
    style = require('./Style').Style;
  });
  if (!style) throw new Error('The module did not load');
  const setRealm = (settings: object) => {
    services.instance = { realmService: { data: { settings } } } as unknown as DependencyManager;
  };
  const turn = () => onChange?.({ window: size(height, width), screen: size(height, width) });
  const setCards = (cardStyle: 'SMALL' | 'REGULAR') => features.updateConfig({ cardStyle });
  return { style, turn, setCards, setRealm };
}

it('sizes small and regular cards to the width of a phone', () => {
  const { style, setCards, setRealm } = measureOn({ width: 360, height: 800 });
  setCards('REGULAR');
  expect([style.BUCKET_CARD_WIDTH, style.BUCKET_CARD_HEIGHT]).toEqual([272, 153]);
  setCards('SMALL');
  expect([style.BUCKET_CARD_WIDTH, style.BUCKET_CARD_HEIGHT]).toEqual([214, 120]);
  expect(style.POSTER_BUCKET_CARD_WIDTH).toBe(98);
  setRealm({ posterCardAspectRatio: '2:3' });
  expect(style.POSTER_BUCKET_CARD_HEIGHT).toBe(147);
  setRealm({});
  expect(style.POSTER_BUCKET_CARD_HEIGHT).toBe(137);
});

it('updates when a tablet rotates, but keeps the card sizes', () => {
  const { style, turn } = measureOn({ width: 768, height: 1024, isTablet: true });
  const cards = () => [
    style.BUCKET_CARD_WIDTH,
    style.POSTER_BUCKET_CARD_WIDTH,
    style.SHORT_DIMENSION,
  ];
  const columns = () =>
    (['playlist', 'section', 'posters', 'default'] as const).map(type =>
      style.getV2GridColumns(type),
    );
  expect(cards()).toEqual([181, 149, 768]);
  expect([style.NUMBER_OF_COLUMNS, ...columns()]).toEqual([2, 3, 3, 5, 4]);
  turn();
  expect(cards()).toEqual([181, 149, 768]);
  expect([style.NUMBER_OF_COLUMNS, ...columns()]).toEqual([3, 5, 5, 6, 5]);
  expect([style.SCREEN_WIDTH, style.isPortrait]).toEqual([1024, false]);
});

it('divides the width of a grid among its columns', () => {
  const { style } = measureOn({ width: 390, height: 844 });
  expect(style.getV2GridCardWidth('default')).toBe(170);
  expect(style.getV2GridCardWidth('default', 400, 0)).toBe(180);
});

it('uses the window size as the screen size in a browser', () => {
  const { style } = measureOn({ width: 390, height: 844, isBrowser: true, monitor: [2560, 1440] });
  expect([style.SCREEN_WIDTH, style.SHORT_DIMENSION, style.isPortrait]).toEqual([390, 390, true]);
});
