import { lateImports } from '#/base/lateImports';
import { sleep } from '#/lib/sleep';
import { ComponentIds } from '#/navigation/ComponentIds';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import * as navigate from '#/navigation/navigate';
import * as overlays from '#/navigation/overlays';
import * as presets from '#/navigation/presets';
import { Screens } from '#/navigation/Screens';
import { host, navigation } from '#/platform/navigation';
import type { ScreenInstance } from '#/platform/navigation/core/ScreenInstance';
import { flushPromises } from './flushPromises';
import { setupTestSession } from './setupTestSession';

const Empty = () => null;
let isListening = false;

function prepareHost(): void {
  if (isListening) return;
  isListening = true;
  for (const name of Object.values(Screens)) {
    navigation.registerScreen(
      name,
      () => Empty,
      () => Empty,
    );
  }
  navigation.onComponentDidAppear(event => NavigationState.handleComponentDidAppear(event, 'APP'));
  const count = () => {
    commandEvents += 1;
  };
  navigation.onCommandStarted(count);
  navigation.onCommandCompleted(count);
  navigation.onTabSelected(({ selectedTabIndex }) =>
    NavigationState.setActiveBottomTabIndex(selectedTabIndex),
  );
}

const describe = (screen: ScreenInstance | undefined) =>
  screen && { id: screen.id, name: screen.name, props: screen.props.get() };

let commandEvents = 0;

/**
 * Waits until no more commands follow and their locks are released. Both happen in zero-delay
 * timers, which fire in order, so this doesn't depend on the machine's speed.
 */
export async function settle(): Promise<void> {
  let seen: number;
  do {
    seen = commandEvents;
    await flushPromises();
    await sleep(0);
  } while (seen !== commandEvents);
}

/**
 * Test helper: sets up a session and the real host without its views. The first of the given tabs
 * is selected; every screen is empty.
 */
export async function setupTestNavigation(
  tabs: string[] = [Screens.SCHEDULE],
  responses?: Parameters<typeof setupTestSession>[0],
) {
  const session = setupTestSession(responses);
  Object.assign(lateImports, { navigate, NavigationState, NavigationWrapper, overlays, presets });
  prepareHost();
  NavigationState.resetBottomTabs();
  for (const name of tabs) {
    NavigationState.pushBottomTab({ componentId: `${name}_tab`, screen: name, type: 'SECTION' });
  }
  for (const { id } of host.tree.overlays.get()) await navigation.dismissOverlay(id);
  await navigation.setRoot({
    sideMenu: {
      left: { id: ComponentIds.SIDE_MENU, name: Screens.MENU },
      center: {
        id: ComponentIds.BOTTOM_TABS,
        children: tabs.map((name, index) => ({
          id: `${ComponentIds.BOTTOM_TABS_STACK}_${index}`,
          children: [{ id: `${name}_tab`, name }],
        })),
      },
    },
  });
  await settle();
  session.tracked.mockClear();

  return {
    ...session,
    /** The frontmost screen, ignoring overlays. */
    getFront: () => describe(host.tree.frontStack?.top),
    getOverlays: () => host.tree.overlays.get().map(overlay => describe(overlay)),
    getProps: (id: string) => host.tree.find(id)?.props.get(),
    getOptions: (id: string) => host.tree.find(id)?.options.get(),
    /** The data of each tracked event with this name. */
    getTracked: (name: string) =>
      session.tracked.mock.calls.filter(([event]) => event === name).map(([, data]) => data),
  };
}
