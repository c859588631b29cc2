import type { Subscription } from '#/lib/Subscription';
import { ComponentIds } from '#/navigation/ComponentIds';
import { isPage } from '#/navigation/isPage';
import { NavigationState } from '#/navigation/NavigationState';
import { Screens } from '#/navigation/Screens';
import { navigation } from '#/platform/navigation';
import type { ComponentEvent } from '#/platform/navigation/types';

/** Tracks the page below the player and whether it has bottom tabs. */
export class PageTracker {
  /** The player's own screen. Known up front: a video may open before "did appear" arrives. */
  player: ComponentEvent = {
    componentId: ComponentIds.VIDEO_OVERLAY,
    componentName: Screens.VIDEO_OVERLAY,
    passProps: { navigationType: 'overlay' },
  };
  page: ComponentEvent | undefined;
  private pageBefore: ComponentEvent | undefined;

  constructor(private readonly onTabsChange: (hasBottomTabs: boolean) => void) {}

  start(): Subscription[] {
    this.readShownPage();
    return [
      navigation.onComponentDidAppear(event => this.handleAppear(event)),
      navigation.onComponentDidDisappear(({ componentName }) => {
        if (componentName === Screens.WEB_BROWSER && this.pageBefore) this.setPage(this.pageBefore);
      }),
    ];
  }

  /** The first page may appear before the player host mounts. */
  private readShownPage(): void {
    const { componentId, componentName, componentTrackingName: section } = NavigationState;
    if (!componentId || !componentName) return;
    this.handleAppear({ componentId, componentName, passProps: { section } });
  }

  private handleAppear(event: ComponentEvent): void {
    if (event.componentName === Screens.VIDEO_OVERLAY) {
      this.player = event;
    } else if (isPage(event)) {
      this.pageBefore = this.page;
      this.setPage(event);
    }
  }

  private setPage(page: ComponentEvent): void {
    this.page = page;
    this.onTabsChange(NavigationState.isBottomTabComponentId(page.componentId));
  }
}
