import { flushPromises } from '#/testing/flushPromises';
import { waitUntil } from '#/testing/waitUntil';
import type { ComponentLayout, ScreenComponent, ScreenOptions, StaticOptions } from '../types';
import { NavigationCore } from './NavigationCore';

const constants = {
  bottomTabsHeight: 56,
  topBarHeight: 56,
  backButtonId: 'backId',
};

function createHost(staticOptions: Record<string, StaticOptions> = {}) {
  const host = new NavigationCore(constants);
  for (const name of ['home', 'news', 'video', 'menu', 'toast', 'browser']) {
    const screen: ScreenComponent = Object.assign(() => null, { options: staticOptions[name] });
    host.registerScreen(
      name,
      () => screen,
      () => screen,
    );
  }
  const events: string[] = [];
  host.onComponentWillAppear(({ componentId }) => events.push(`will appear ${componentId}`));
  host.onComponentDidAppear(({ componentId }) => events.push(`appeared ${componentId}`));
  host.onComponentDidDisappear(({ componentId }) => events.push(`disappeared ${componentId}`));
  host.onTabSelected(tab =>
    events.push(`tab ${tab.unselectedTabIndex} to ${tab.selectedTabIndex}`),
  );
  host.onButtonPressed(({ buttonId, componentId }) => events.push(`${buttonId} in ${componentId}`));
  return {
    host,
    /** Events emitted since the last call, excluding will-appear events. */
    received: () => events.splice(0).filter(event => !event.startsWith('will')),
    receivedAll: () => events.splice(0),
  };
}

const screen = (id: string, name = 'news', options?: ScreenOptions): ComponentLayout => ({
  id,
  name,
  options,
});

const tabsRoot = (selected = 0, side: 'left' | 'right' = 'left') => ({
  sideMenu: {
    [side]: { id: 'SideMenu', name: 'menu' },
    center: {
      id: 'BottomTabs',
      children: ['home', 'news', 'video'].map((name, index) => ({
        id: `Stack_${index}`,
        children: [screen(`tab${index}`, name, { bottomTabs: { visible: true } })],
      })),
      options: { bottomTabs: { currentTabIndex: selected } },
    },
  },
});

const idsOf = (host: NavigationCore) => host.tree.frontStack?.screens.map(({ id }) => id);
const optionsOf = (host: NavigationCore, id: string) => host.tree.find(id)?.options.get();

describe('stacks', () => {
  it('pops the top screen given the id of any screen in the stack', async () => {
    const { host, received } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    await host.push('a', screen('b'));
    await host.push('a', screen('c'));
    await host.pop('a');
    expect(idsOf(host)).toEqual(['a', 'b']);
    expect(received()).toEqual([
      'appeared a',
      'appeared b',
      'disappeared a',
      'appeared c',
      'disappeared b',
      'appeared b',
      'disappeared c',
    ]);
  });

  it('supports popTo, popToRoot and setStackRoot', async () => {
    const { host } = createHost();
    await host.setRoot({ stack: { id: 'stack', children: [screen('a')] } });
    for (const id of ['b', 'c', 'd']) await host.push('stack', screen(id));
    await host.popTo('b');
    expect(idsOf(host)).toEqual(['a', 'b']);
    await host.popToRoot('b');
    expect(idsOf(host)).toEqual(['a']);
    await host.setStackRoot('a', [screen('x'), screen('y')]);
    expect(idsOf(host)).toEqual(['x', 'y']);
  });

  it('leaks no components over a thousand pushes and pops', async () => {
    const { host } = createHost();
    await host.setRoot(tabsRoot());
    const before = host.tree.componentCount;
    for (let round = 0; round < 1000; round++) {
      await host.push('tab0', { name: 'news' });
      await host.pop('tab0');
    }
    expect(host.tree.componentCount).toBe(before);
  });
});

describe('rejected commands', () => {
  const refused: [string, (host: NavigationCore) => Promise<void>][] = [
    ['a push of an unregistered screen', host => host.push('a', screen('b', 'nowhere'))],
    ['a push from an unknown screen', host => host.push('gone', screen('b'))],
    ['a modal of an unregistered screen', host => host.showModal({ children: [screen('b', 'x')] })],
    ['an unregistered overlay', host => host.showOverlay(screen('b', 'nowhere'))],
    ['an unregistered root', host => host.setRoot({ component: screen('b', 'nowhere') })],
    ['a pop of the first screen', host => host.pop('a')],
    ['the dismissal of an unknown overlay', host => host.dismissOverlay('gone')],
    ['the dismissal of a screen that is in no modal', host => host.dismissModal('a')],
  ];

  it.each(refused)('%s changes nothing and emits no completion', async (_name, act) => {
    const { host, received } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    received();
    const completed = jest.fn();
    host.onCommandCompleted(completed);
    await expect(act(host)).rejects.toThrow();
    expect(completed).not.toHaveBeenCalled();
    expect(idsOf(host)).toEqual(['a']);
    expect(received()).toEqual([]);
  });

  it('cannot push on a root without a stack', async () => {
    const { host } = createHost();
    await host.setRoot({ component: screen('a') });
    await expect(host.push('a', screen('b'))).rejects.toThrow();
  });
});

describe('roots', () => {
  it('replaces the old root and its modals, keeps overlays and reuses fixed ids', async () => {
    const { host, received } = createHost();
    await host.setRoot(tabsRoot());
    await host.showOverlay(screen('toast', 'toast'));
    await host.showModal({ children: [screen('modal')] });
    const oldHome = host.tree.find('tab0');
    received();
    await host.setRoot(tabsRoot());
    expect(host.tree.modals.get().modals).toEqual([]);
    expect(host.tree.overlays.get().map(({ id }) => id)).toEqual(['toast']);
    expect(host.tree.find('tab0')).not.toBe(oldHome);
    expect(received()).toEqual(['appeared tab0', 'disappeared modal']);
  });

  it('renders an empty tab for an unregistered screen', async () => {
    const { host } = createHost();
    const root = tabsRoot();
    root.sideMenu.center.children[0] = { id: 'Stack_0', children: [screen('odd', 'nowhere')] };
    await host.setRoot(root);
    expect(host.registry.getComponent('nowhere')).toBeUndefined();
    expect(idsOf(host)).toEqual(['odd']);
  });
});

describe('tabs', () => {
  it('creates a tab on first selection, with the props and options sent earlier', async () => {
    const readOptions = jest.fn(() => ({ topBar: { height: 1, title: { text: 'static' } } }));
    const { host, received } = createHost({ video: readOptions });
    await host.setRoot(tabsRoot(1));
    await host.updateProps('tab2', { section: 'fights' });
    await host.mergeOptions('tab2', { topBar: { title: { text: 'merged' } } });
    const opened = () => host.tree.root.get()?.tabs?.get().opened.size;
    expect([opened(), readOptions.mock.calls.length, received()]).toEqual([
      1,
      0,
      ['appeared tab1'],
    ]);

    await host.mergeOptions('BottomTabs', { bottomTabs: { currentTabIndex: 2 } });
    expect(opened()).toBe(2);
    expect(readOptions).toHaveBeenCalledWith({
      section: 'fights',
      componentId: 'tab2',
      componentName: 'video',
    });
    expect(optionsOf(host, 'tab2')?.topBar).toEqual({ height: 1, title: { text: 'merged' } });
    expect(received()).toEqual(['tab 1 to 2', 'appeared tab2', 'disappeared tab1']);
  });

  it('emits a tap on the selected tab, but nothing for a new root or a missing tab', async () => {
    const { host, received } = createHost();
    await host.setRoot(tabsRoot(7));
    expect(received()).toEqual(['appeared tab0']);
    host.pressTab(0);
    host.pressTab(5);
    expect(received()).toEqual(['tab 0 to 0']);
  });

  it("applies the visible screen's tab bar options, and the defaults on pushed screens", async () => {
    const { host } = createHost();
    await host.setDefaultOptions({ bottomTabs: { visible: false } });
    await host.setRoot(tabsRoot());
    const isShown = () => host.tree.centre.get().bottomTabs?.visible;
    expect(isShown()).toBe(true);
    await host.push('tab0', screen('b'));
    expect(isShown()).toBe(false);
    await host.pop('b');
    expect(isShown()).toBe(true);
  });
});

describe('the side menu', () => {
  const toggle = (host: NavigationCore, id: string, visible: boolean) =>
    host.mergeOptions(id, { sideMenu: { left: { visible } } });

  it.each(['SideMenu', 'BottomTabs', 'tab0'])('opens through mergeOptions on %s', async id => {
    const { host, received } = createHost();
    await host.setRoot(tabsRoot());
    received();
    await toggle(host, id, true);
    await toggle(host, id, true);
    expect(received()).toEqual(['appeared SideMenu']);
    host.moveSideMenu(false);
    await flushPromises();
    await toggle(host, id, true);
    expect(received()).toEqual(['disappeared SideMenu', 'appeared SideMenu']);
  });

  it('ignores the command if there is no menu, or none on that side', async () => {
    const { host, received } = createHost();
    await toggle(host, 'SideMenu', false);
    await host.setRoot(tabsRoot(0, 'right'));
    await toggle(host, 'SideMenu', true);
    expect(received()).toEqual(['appeared tab0']);
  });
});

describe('modals and overlays', () => {
  it('emits didAppear for the screen below when a modal is dismissed, even a transparent one', async () => {
    const { host, received } = createHost();
    await host.setRoot(tabsRoot());
    const options: ScreenOptions = { modalPresentationStyle: 'overCurrentContext' };
    await host.showModal({ children: [screen('browser', 'browser', options)] });
    await host.push('browser', screen('inside'));
    received();
    await host.dismissModal('browser');
    expect(received()).toEqual(['appeared tab0', 'disappeared inside']);
  });

  it('keeps the splash overlay on top, and overlays trigger no events on the screens below', async () => {
    const { host, received } = createHost();
    await host.setRoot(tabsRoot());
    received();
    for (const id of ['one', 'SPLASH_OVERLAY_COMPONENT_ID', 'two']) {
      await host.showOverlay(screen(id, 'toast'));
    }
    expect(host.tree.overlays.get().map(({ id }) => id)).toEqual([
      'one',
      'two',
      'SPLASH_OVERLAY_COMPONENT_ID',
    ]);
    await host.dismissOverlay('two');
    expect(received()).toEqual([
      'appeared one',
      'appeared SPLASH_OVERLAY_COMPONENT_ID',
      'appeared two',
      'disappeared two',
    ]);
  });

  it('pushes from an overlay onto the front stack', async () => {
    const { host } = createHost();
    await host.setRoot(tabsRoot());
    await host.showModal({ children: [screen('modal')] });
    await host.showOverlay(screen('player', 'video'));
    await host.push('player', screen('b'));
    expect(idsOf(host)).toEqual(['modal', 'b']);
  });

  it('lets an overlay override the status bar', async () => {
    const { host } = createHost();
    await host.setRoot(tabsRoot());
    await host.showOverlay(screen('player', 'video'));
    await host.mergeOptions('player', { statusBar: { visible: false } });
    expect(host.tree.front.get().statusBar?.visible).toBe(false);
    await host.dismissOverlay('player');
    expect(host.tree.front.get().statusBar?.visible).toBeUndefined();
  });
});

describe('options', () => {
  it('resolves options by precedence: merged, layout, static, default', async () => {
    const { host } = createHost({
      news: { topBar: { height: 1, elevation: 1, testID: 'static' } },
    });
    await host.setDefaultOptions({
      topBar: { height: 0, elevation: 0, testID: '', noBorder: true },
    });
    await host.setRoot({ stack: { children: [screen('a', 'news', { topBar: { height: 2 } })] } });
    await host.mergeOptions('a', { topBar: { elevation: 3, rightButtons: [{ id: 'x' }] } });
    await host.mergeOptions('a', { topBar: { rightButtons: [] } });
    expect(optionsOf(host, 'a')?.topBar).toEqual({
      height: 2,
      elevation: 3,
      testID: 'static',
      noBorder: true,
      rightButtons: [],
    });
    await host.setDefaultOptions({ topBar: { testID: 'late', drawBehind: true } });
    expect(optionsOf(host, 'a')?.topBar).toEqual({
      height: 2,
      elevation: 3,
      testID: 'static',
      drawBehind: true,
      rightButtons: [],
    });
  });

  it('skips the re-render for unchanged options, but re-renders for equal props', async () => {
    const { host } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    await host.mergeOptions('a', { topBar: { backButton: { color: 'white' } } });
    const rendered = jest.fn();
    const screenA = host.tree.find('a');
    screenA?.options.subscribe(rendered);
    await host.mergeOptions('a', { topBar: { backButton: { color: 'white' } } });
    await host.mergeOptions('gone', { topBar: { visible: false } });
    expect(rendered).not.toHaveBeenCalled();
    screenA?.props.subscribe(rendered);
    await host.updateProps('a', { key: 'k', ref: 'r', id: 1 });
    await host.updateProps('a', { id: 1 });
    expect(rendered).toHaveBeenCalledTimes(2);
    expect(screenA?.props.get()).toEqual({ id: 1 });
  });
});

describe('events', () => {
  it('completes a command after the screen appears, waiting for the view to settle if there is one', async () => {
    const { host, receivedAll } = createHost();
    const order: string[] = [];
    await host.setRoot({ stack: { id: 'stack', children: [screen('a')] } });
    host.onCommandCompleted(command => order.push(`${command} completed`));
    host.onComponentDidAppear(({ componentId }) => order.push(componentId));
    receivedAll();
    const stack = host.tree.frontStack;
    stack?.subscribe(() => undefined);
    const pushed = host.push('a', screen('b'));
    await host.showOverlay(screen('toast', 'toast'));
    expect(order).toEqual(['toast', 'showOverlay completed']);
    expect(receivedAll()).toContain('will appear b');
    expect(stack?.get().transition).toMatchObject({ kind: 'push' });
    if (stack) stack.settle(stack.get());
    await pushed;
    expect(order.slice(2)).toEqual(['b', 'push completed']);
    expect(stack?.get().transition).toBeUndefined();
  });

  it('times out when a view never settles', async () => {
    jest.useFakeTimers();
    const { host } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    host.tree.frontStack?.subscribe(() => undefined);
    const pushed = host.push('a', screen('b'));
    await jest.advanceTimersByTimeAsync(1999);
    await pushed;
    jest.useRealTimers();
  });

  it('notifies a bound component of its own events only', async () => {
    const { host } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    const own: string[] = [];
    const binding = host.bindComponent('b', {
      componentDidAppear: () => own.push('appeared'),
      componentDidDisappear: () => own.push('disappeared'),
      navigationButtonPressed: ({ buttonId }) => own.push(buttonId),
    });
    await host.push('a', screen('b'));
    const [screenA, screenB] = host.tree.frontStack?.screens ?? [];
    if (screenA) host.pressButton(screenA, 'ofAnother');
    if (screenB) host.pressButton(screenB, 'close');
    await host.push('a', screen('c'));
    binding.remove();
    await host.pop('a');
    expect(own).toEqual(['appeared', 'close', 'disappeared']);
  });

  it('emits the launch event once, including to late subscribers, and then restarts', async () => {
    const { host } = createHost();
    const [early, late, restarted] = [jest.fn(), jest.fn(), jest.fn()];
    host.onAppLaunched(early);
    host.onActivityRestarted(restarted);
    host.launch();
    expect(restarted).not.toHaveBeenCalled();
    host.launch();
    expect(restarted).toHaveBeenCalledTimes(1);
    host.onAppLaunched(late);
    await waitUntil(() => late.mock.calls.length);
    expect([early.mock.calls.length, late.mock.calls.length]).toEqual([1, 1]);
  });
});

describe('back navigation', () => {
  it('closes the menu, then pops and dismisses the modal, then pops, then exits', async () => {
    const { host } = createHost();
    await host.setRoot(tabsRoot());
    await host.push('tab0', screen('b'));
    await host.showModal({ children: [screen('modal')] });
    await host.push('modal', screen('inside'));
    await host.mergeOptions('SideMenu', { sideMenu: { left: { visible: true } } });
    const steps = [];
    for (let press = 0; press < 5; press++) {
      const hasEffect = host.goBack();
      await flushPromises();
      steps.push([hasEffect, host.tree.root.get()?.drawer?.isOpen, idsOf(host)?.at(-1)]);
    }
    expect(steps).toEqual([
      [true, false, 'inside'],
      [true, false, 'modal'],
      [true, false, 'b'],
      [true, false, 'tab0'],
      [false, false, 'tab0'],
    ]);
  });

  it('lets a screen handle the back button itself', async () => {
    const { host, received } = createHost();
    await host.setRoot({ stack: { children: [screen('a')] } });
    await host.push(
      'a',
      screen('b', 'news', { topBar: { backButton: { popStackOnPress: false } } }),
    );
    received();
    const top = host.tree.frontStack?.top;
    if (top) host.pressBackButton(top);
    await flushPromises();
    expect([received(), idsOf(host)]).toEqual([['backId in b'], ['a', 'b']]);
  });
});

it("dismisses an overlay that throws, so it doesn't block touches", async () => {
  const { host } = createHost();
  const failed = jest.fn();
  host.onScreenFailure(failed);
  await host.showOverlay(screen('player', 'video'));
  const [overlay] = host.tree.overlays.get();
  if (overlay) host.reportFailure(overlay.hostProps, 'broken');
  await flushPromises();
  expect(failed).toHaveBeenCalledWith({
    componentId: 'player',
    componentName: 'video',
    error: 'broken',
  });
  expect(host.tree.overlays.get()).toEqual([]);
});
