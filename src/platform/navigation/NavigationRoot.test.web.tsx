import { act } from 'react';
import { Pressable, Text } from 'react-native';
import { dialog } from '#/platform/dialog';
import { renderInPage } from '#/testing/renderInPage';
import { navigation } from './index';
import { NavigationRoot } from './NavigationRoot';
import type { ScreenOptions, ScreenProps } from './types';

jest.mock('react-native-reanimated', () => {
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  return require('react-native-reanimated/mock');
});

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

interface PlayedAnimation {
  element: HTMLElement;
  frames: string;
  end(): void;
}

const played: PlayedAnimation[] = [];

/** jsdom has no Web Animations API; these fake animations end when the test finishes them. */
HTMLElement.prototype.animate = function animate(this: HTMLElement, frames: unknown) {
  const animation = { cancel: () => {}, finished: Promise.resolve() };
  animation.finished = new Promise((resolve, reject) => {
    animation.cancel = () => reject(new Error('cancelled'));
    played.push({ element: this, frames: JSON.stringify(frames), end: resolve });
  });
  return animation as unknown as Animation;
};

const Page = ({ componentId }: ScreenProps) => (
  <Pressable role="button" testID={String(componentId)}>
    <Text>{String(componentId)}</Text>
  </Pressable>
);
navigation.registerScreen(
  'page',
  () => Page,
  () => Page,
);

const page = (id: string, options?: ScreenOptions) => ({ id, name: 'page', options });
const find = (testID: string) => document.querySelector<HTMLElement>(`[data-testid="${testID}"]`);

/** Long enough for the focus, which moves after an animation frame and a timer. */
const runTimers = () => act(() => jest.advanceTimersByTimeAsync(50));

/** Issues a command without finishing its animations. */
async function start(command: () => unknown) {
  act(() => void command());
  await runTimers();
}

async function perform(command: () => unknown) {
  await start(command);
  act(() => {
    for (const { end } of played.splice(0)) end();
  });
  await runTimers();
}

const isInReach = (testID: string): boolean => {
  const element = find(testID);
  return element !== null && element.closest('[inert]') === null;
};
const isVisible = (testID: string): boolean => {
  const element = find(testID);
  return element !== null && getComputedStyle(element).visibility !== 'hidden';
};
const focus = (testID: string) => act(() => find(testID)?.focus());
const press = (key: string) => {
  const event = new KeyboardEvent('keydown', { key, bubbles: true });
  (document.activeElement ?? window).dispatchEvent(event);
};

beforeAll(() => perform(() => void renderInPage(NavigationRoot)));

beforeEach(() =>
  perform(() =>
    navigation.setRoot({
      sideMenu: {
        left: page('menu'),
        center: {
          id: 'tabs',
          children: ['home', 'news'].map(id => ({
            children: [page(id, { bottomTab: { text: id, testID: `${id}Tab` } })],
          })),
        },
      },
    }),
  ),
);

it('animates both screens on push and hides the lower one afterwards', async () => {
  await start(() => navigation.push('home', page('next')));
  expect(played.map(({ frames }) => frames)).toEqual([
    '{"transform":["translateX(100%)","translateX(0%)"]}',
    '{"transform":["translateX(0%)","translateX(-30%)"]}',
    '{"opacity":["1","0.5"]}',
  ]);
  expect([isVisible('home'), isInReach('home')]).toEqual([true, false]);
  await perform(() => undefined);
  expect([isVisible('home'), isVisible('next')]).toEqual([false, true]);
});

it('reverses a push from its current position when back interrupts it', async () => {
  const completed: string[] = [];
  const subscription = navigation.onCommandCompleted(command => completed.push(command));
  await start(() => navigation.push('home', page('next')));
  await start(() => press('Escape'));
  expect(completed).toEqual([]);
  await perform(() => undefined);
  subscription.remove();
  expect(completed).toEqual(['push', 'pop']);
  expect([find('next'), isInReach('home')]).toEqual([null, true]);
});

it('moves focus into a modal and restores it afterwards', async () => {
  focus('home');
  await perform(() => navigation.showModal({ children: [page('modal')] }));
  expect(document.activeElement?.contains(find('modal'))).toBe(true);
  await perform(() => history.back());
  expect(document.activeElement).toBe(find('home'));
});

it('keeps focus in a page that had none before a dialog closed', async () => {
  await perform(() => navigation.push('home', page('next')));
  act(() => (document.activeElement as HTMLElement).blur());
  await perform(() => dialog.alert({ message: 'Failed' }));
  await perform(() => (document.activeElement as HTMLElement).click());
  expect(document.activeElement?.closest('[data-host]')?.contains(find('next'))).toBe(true);
});

it('keeps focus out of the page only while an overlay covers it', async () => {
  const cover = (interceptTouchOutside: boolean) =>
    perform(() => navigation.mergeOptions('player', { overlay: { interceptTouchOutside } }));
  await perform(() =>
    navigation.showOverlay(page('player', { overlay: { interceptTouchOutside: false } })),
  );
  focus('home');
  await cover(true);
  expect(isInReach('home')).toBe(false);
  await cover(false);
  expect([isInReach('home'), document.activeElement]).toEqual([true, find('home')]);
  await perform(() => navigation.dismissOverlay('player'));
});

it('leaves a lost focus alone when a toast appears', async () => {
  focus('home');
  act(() => find('home')?.blur());
  const toast = page('toast', { overlay: { interceptTouchOutside: false } });
  await perform(() => navigation.showOverlay(toast));
  expect(document.activeElement).toBe(document.body);
  await perform(() => navigation.dismissOverlay('toast'));
});

it('moves the focus into the tab that a link opens, not to the tab bar', async () => {
  focus('homeTab');
  focus('home');
  await perform(() => navigation.push('home', page('next', { bottomTabs: { visible: false } })));
  focus('next');
  await perform(() => navigation.mergeOptions('tabs', { bottomTabs: { currentTabIndex: 1 } }));
  expect(document.activeElement?.contains(find('news'))).toBe(true);
});

it('opens the side menu over the tabs and closes it on Escape', async () => {
  focus('home');
  await perform(() => navigation.mergeOptions('home', { sideMenu: { left: { visible: true } } }));
  expect([isInReach('menu'), isVisible('home'), isInReach('home')]).toEqual([true, true, false]);
  await perform(() => press('Escape'));
  expect([isVisible('menu'), document.activeElement]).toEqual([false, find('home')]);
});

it('mirrors for an RTL layout direction', async () => {
  await perform(() => navigation.setDefaultOptions({ layout: { direction: 'rtl' } }));
  await start(() => navigation.push('home', page('next')));
  expect(played[0]?.frames).toContain('translateX(-100%)');
  expect(find('next')?.closest('[dir]')?.getAttribute('dir')).toBe('rtl');
  await perform(() => navigation.setDefaultOptions({}));
});

it('supports keyboard navigation between tabs', async () => {
  focus('homeTab');
  act(() => press('ArrowLeft'));
  expect(document.activeElement).toBe(find('newsTab'));
  await perform(() => press(' '));
  expect([isVisible('home'), isVisible('news')]).toEqual([false, true]);
});

it('shows the dialog above everything and closes it on Escape if cancelable', async () => {
  const refuse = jest.fn();
  const buttons = [
    { text: 'No', style: 'cancel' as const, onPress: refuse },
    { text: 'Delete', style: 'destructive' as const },
  ];
  dialog.setFonts({ strong: 'Club' });
  focus('home');
  await perform(() => dialog.alert({ title: 'Sure?', message: 'It is gone then', buttons }));
  await perform(() => dialog.alert({ message: 'Done', cancelable: true }));
  const getDialog = () => document.querySelector('[role="alertdialog"]');
  expect([getDialog()?.textContent, isInReach('home')]).toEqual([
    'Sure?It is gone thenNoDelete',
    false,
  ]);
  expect(document.activeElement?.textContent).toBe('No');
  // jsdom's computed style wrongly prefers the style sheet's `font` to the inline font family.
  const response = document.activeElement?.firstElementChild as HTMLElement;
  expect(response.style.fontFamily).toBe('Club');

  await perform(() => press('Escape'));
  await perform(() => (document.activeElement as HTMLElement).click());
  expect([refuse.mock.calls.length, getDialog()?.textContent]).toEqual([1, 'DoneOK']);
  await perform(() => press('Escape'));
  expect([getDialog(), document.activeElement]).toEqual([null, find('home')]);
});
