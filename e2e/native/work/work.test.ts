import { screen } from '@testing-library/react-native/pure';
import { AppState } from 'react-native';
import type { Step } from '../../stops/types';
import { getArea } from '../layout/listVisibleViews';
import { NativeApp } from '../NativeApp';
import { WorkCounter } from './WorkCounter';

const counter = new WorkCounter();
let app: NativeApp;
afterEach(() => app.close());

async function open(steps: Step[], preset?: string): Promise<void> {
  const stop = { name: 'work', preset, steps, screens: [] };
  app = await NativeApp.create(stop);
  await app.launch(stop);
  for (const step of steps) await app.run(step);
  // Until the player's controls have faded out.
  await app.wait(8000);
  counter.reset();
}

/** Scrolls the page from its top, as a slow swipe does. */
async function scrollDown(screens: number): Promise<void> {
  const findList = () =>
    app.screen
      .listVisibleViews()
      .filter(({ box, view }) => box.scroll && !view.props.horizontal)
      .sort((one, other) => getArea(one.visible) - getArea(other.visible))
      .at(-1)?.view;
  for (let scrolled = 0.25; scrolled <= screens; scrolled += 0.25) {
    app.screen.scroll(findList(), { y: scrolled * app.screen.window.height });
    await app.wait(100);
  }
}

/** Fails with what rendered most. */
function expectAtMost(most: number, count: number): void {
  if (count > most) throw new Error(`Expected at most ${most}, but there were ${counter}`);
}

const video: Step = { link: 'video/900001' };
const pause: Step = { press: 'haldenPlayPauseButton' };
const watchlist: Step = { open: 'watchlist', props: { watchlistExternalId: 6 } };
const miniPlayer: Step[] = [
  {
    call: ({ SupportedFeatures }) => SupportedFeatures.updateConfig({ enableMiniPlayer: true }),
  },
  video,
  { press: 'haldenBackButton' },
];
const leaveApp: Step = {
  call() {
    const { calls } = jest.mocked(AppState.addEventListener).mock;
    for (const [event, listener] of calls) if (event === 'change') listener('background');
  },
};

// Each commit costs a phone's battery, however little it changes.
it.each<{ place: string; steps: Step[] }>([
  { place: 'home', steps: [] },
  { place: 'the guide', steps: [{ link: 'epg' }, { waitFor: 'epgProgramme-running' }] },
  { place: 'a video', steps: [video] },
  { place: 'a paused video', steps: [video, pause] },
  { place: 'a paused video in the background', steps: [video, pause, leaveApp] },
  { place: 'a live event', steps: [{ link: 'live/900' }] },
  { place: 'the mini player', steps: miniPlayer },
])('commits at most 5 times in a minute of $place', async ({ steps }) => {
  await open(steps);
  await app.wait(60_000);
  expectAtMost(5, counter.commits);
});

it.each<{ list: string; most: number; steps: Step[]; preset?: string }>([
  { list: 'home', most: 700, steps: [] },
  { list: 'a grid', most: 1500, steps: [{ link: 'grid?gridViewConfigId=trial-200' }] },
  { list: 'a watchlist', most: 1300, steps: [watchlist], preset: 'lists' },
])('renders at most $most components for each screen of $list', async ({ most, steps, preset }) => {
  await open(steps, preset);
  const SCREENS = 5;
  await scrollDown(SCREENS);
  expectAtMost(most * SCREENS, counter.getRenders());
});

it('mounts a long list only down to two screens below the window', async () => {
  await open([watchlist], 'lists');
  expect(counter.getViews('VideoCollection')).toBeLessThan(900);
});

it('unmounts the rows of a long list that were scrolled past', async () => {
  await open([watchlist], 'lists');
  await scrollDown(12);
  expect(counter.getViews('VideoCollection')).toBeLessThan(1500);
});

it('renders a chat message once', async () => {
  await open([{ link: 'plugin/fan-zone' }, { waitFor: 'chatInput' }]);
  const COUNT = 20;
  const post: Step = {
    server: ({ engagement }) => engagement.postMessage('main', { nickname: 'Ann' }, 'Go!'),
  };
  for (let index = 0; index < COUNT; index += 1) await app.run(post);
  expect(counter.getRenders('Message')).toBe(COUNT);
});

it('shows the first cards of the first launch after two network trips', async () => {
  const TRIP = 2000;
  const stop = { name: 'work', user: null, steps: [], screens: [] };
  app = await NativeApp.create(stop);
  const { fetch } = globalThis;
  globalThis.fetch = async (...request) => {
    await new Promise(resolve => setTimeout(resolve, TRIP));
    return fetch(...request);
  };
  const startedAt = Date.now();
  let shownAfter = 0;
  const timer = setInterval(() => {
    if (!screen.queryAllByText(/^live and upcoming$/i).length) return;
    shownAfter = Date.now() - startedAt;
    clearInterval(timer);
  }, 100);
  await app.launch(stop);
  expect(Math.floor(shownAfter / TRIP)).toBe(2);
});
