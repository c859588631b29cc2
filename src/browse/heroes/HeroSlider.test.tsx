import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { TestIDs } from '#/base/TestIDs';
import type { HeroRecord } from '#/content/types';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { host } from '#/platform/navigation';
import type { ComponentListener } from '#/platform/navigation/types';
import { setupTestApp } from '#/testing/setupTestApp';
import type { AnimatedBackground } from './AnimatedBackground';
import { HeroSlider } from './HeroSlider';

const mockPreview = jest.fn();
jest.mock('./AnimatedBackground', () => ({
  AnimatedBackground: ({ entityId }: ComponentProps<typeof AnimatedBackground>) => {
    mockPreview(entityId);
    return null;
  },
}));
const track = jest.spyOn(AnalyticsManager, 'track').mockReturnValue();

const makeHero = (heroId: number, fields: Partial<HeroRecord> = {}): HeroRecord => ({
  heroId,
  title: `Hero ${heroId}`,
  enabled: true,
  background: {
    imageUrl: 'https://pictures.example/a.png',
    animatedBackground: { entityId: heroId, entityType: 'VOD' },
  },
  ...fields,
});

const WIDTH = 750;
const settleOn = (page: number, count = 3) =>
  fireEvent(screen.getByTestId(TestIDs.HERO_SLIDER), 'momentumScrollEnd', {
    nativeEvent: {
      contentOffset: { x: page * WIDTH, y: 0 },
      contentSize: { width: count * WIDTH, height: 500 },
      layoutMeasurement: { width: WIDTH, height: 500 },
    },
  });

const render = (heroes: HeroRecord[], props: { isVisible?: boolean } = {}) =>
  setupTestApp().render(<HeroSlider componentId="home" heroes={heroes} isVisible {...props} />);
const updated = new Observable<HeroRecord[]>([]);
const UpdatedSlider = () => (
  <HeroSlider componentId="home" heroes={useObservable(updated)} isVisible />
);
const getReports = () => track.mock.calls.map(([, data]) => data?.heroPosition);
const getPreviews = () => mockPreview.mock.calls.map(([id]) => id);

beforeEach(() => jest.clearAllMocks());

test('tracks each slide that the user stops on and previews only that one', () => {
  render([makeHero(1), makeHero(2), makeHero(3)]);
  expect(getReports()).toEqual([0]);
  expect(new Set(getPreviews())).toEqual(new Set([1]));

  mockPreview.mockClear();
  settleOn(1);
  settleOn(1);
  settleOn(2);
  settleOn(1);
  expect(getReports()).toEqual([0, 1, 2, 1]);
  expect(getPreviews()).not.toContain(1);
  expect(track).toHaveBeenLastCalledWith('hero.slide.displayed', {
    heroId: 2,
    heroPosition: 1,
    heroTitle: 'Hero 2',
    isAnimated: true,
  });
});

test('starts over after an update that left a single hero', () => {
  const all = [makeHero(1), makeHero(2), makeHero(3)];
  updated.set(all);
  setupTestApp().render(<UpdatedSlider />);
  settleOn(2);
  act(() => updated.set([makeHero(4)]));
  mockPreview.mockClear();
  act(() => updated.set(all));
  expect(new Set(getPreviews())).toEqual(new Set([1]));
});

test('skips heroes that are disabled or have no image, and hides the dots for a single hero', () => {
  render([
    makeHero(1, { enabled: false }),
    makeHero(2, { background: {} }),
    makeHero(3, { background: { portraitImageUrl: 'https://pictures.example/b.png' } }),
    { heroId: 4 },
  ]);
  expect(screen.getByLabelText('Hero 3')).toBeTruthy();
  expect(screen.queryByTestId(TestIDs.HERO_SLIDER)).toBeNull();
  expect(screen.queryAllByTestId(TestIDs.SLIDER_INDICATOR)).toEqual([]);
  expect(track).toHaveBeenCalledTimes(1);
});

test('plays no preview off screen or behind a modal or another screen', () => {
  render([makeHero(1)], { isVisible: false });
  expect(getPreviews()).toEqual([]);
  expect(track).toHaveBeenCalledWith(
    'hero.slide.displayed',
    expect.objectContaining({ isAnimated: false }),
  );
  screen.unmount();

  let emitCommand: (command: string) => void = () => undefined;
  const listen = jest.spyOn(host, 'onCommandStarted').mockImplementation(listener => {
    emitCommand = listener as typeof emitCommand;
    return { remove: () => undefined };
  });
  const bind = jest.spyOn(host, 'bindComponent');
  render([makeHero(1)]);
  const [, home] = bind.mock.calls[0] as [string, Required<ComponentListener>];
  const event = { componentId: 'home', componentName: 'home' };
  mockPreview.mockClear();
  act(() => emitCommand('showModal'));
  expect(getPreviews()).toEqual([]);
  act(() => emitCommand('dismissModal'));
  expect(getPreviews()).toContain(1);

  mockPreview.mockClear();
  act(() => home.componentDidDisappear(event));
  act(() => emitCommand('showModal'));
  act(() => emitCommand('dismissModal'));
  expect(getPreviews()).toEqual([]);
  act(() => home.componentDidAppear(event));
  expect(getPreviews()).toContain(1);
  listen.mockRestore();
});

test('renders only the elements that are enabled and present', () => {
  const cta = { ctaText: 'Watch', link: { type: 'ContentLink' } };
  render([
    makeHero(1, {
      tagline: 'Live, Tonight',
      description: 'Five rounds.',
      heroComponentsDisplay: { showDescription: 'DISABLED' },
      secondaryButton: cta,
    }),
  ]);
  expect(screen.getByText('Live')).toBeTruthy();
  expect(screen.getByText('Tonight')).toBeTruthy();
  expect(screen.queryByText('Five rounds.')).toBeNull();
  expect(screen.queryByTestId(TestIDs.HERO_PRIMARY_BUTTON)).toBeNull();
  expect(screen.getByTestId(TestIDs.HERO_SECONDARY_BUTTON)).toBeTruthy();
  screen.unmount();

  render([
    makeHero(1, { heroComponentsDisplay: { showPrimaryCta: 'DISABLED' }, primaryButton: cta }),
  ]);
  expect(screen.queryByRole('button')).toBeNull();
});
