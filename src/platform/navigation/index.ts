/**
 * The navigation host: it shows the application's screens, one TypeScript implementation for phones
 * and browsers.
 *
 * - `core/` knows what is shown, without any view: the root (one stack, or tabs with a side menu),
 *   the modals above it and the overlays above those. Commands change this tree at once; their
 *   promises settle when the views stand still.
 * - `view/` draws the tree. Each view follows its own slice of it, so a change draws nothing else.
 *   Screens of a stack are the phone's own (`StackView.tsx`) or move in the page (`StackView.web.tsx`).
 * - `NavigationRoot` is the component to start the application with. It has a module of its own, so
 *   that whoever only gives commands doesn't load the views.
 */
import { backPress } from '#/platform/backPress';
import { NavigationCore } from './core/NavigationCore';
import { getBarHeights } from './metrics';
import type { NavigationHost } from './types';

/** The button id that a press of the host's own back button reports. */
export const backButtonId = 'hostBackButton';

/** For the host's own views. */
export const host = new NavigationCore({ ...getBarHeights(), backButtonId });

export const navigation: NavigationHost = host;

backPress.setDefault(() => host.goBack());
