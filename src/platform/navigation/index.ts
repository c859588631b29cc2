/**
 * The navigation host: one TypeScript implementation that shows the app's screens on native and
 * web.
 *
 * - `core/` holds the navigation state, without views: the root (one stack, or tabs with a side
 * menu), the modals above it and the overlays above those. Commands update this tree immediately;
 * their promises resolve when the views have settled.
 * - `view/` renders the tree. Each view subscribes to its own part, so a change re-renders nothing
 * else. Stacks are native (`StackView.tsx`) or animated in the DOM (`StackView.web.tsx`).
 * - `NavigationRoot` is the app's root component. It is a separate module so that code that only
 * issues commands doesn't load the views.
 */
import { backPress } from '#/platform/backPress';
import { NavigationCore } from './core/NavigationCore';
import { getBarHeights } from './metrics';
import type { NavigationHost } from './types';

/** The button id emitted when the host's back button is pressed. */
export const backButtonId = 'hostBackButton';

/** For use by the host's views only. */
export const host = new NavigationCore({ ...getBarHeights(), backButtonId });

export const navigation: NavigationHost = host;

backPress.setDefault(() => host.goBack());
