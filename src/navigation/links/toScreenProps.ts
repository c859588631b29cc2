import type { ScreenProps } from '#/platform/navigation/types';
import type { LinkProps } from './types';

/** What screens get from the host, from their frame or from other screens, never from a link. */
const INNER_INPUTS = new Set([
  'ref',
  'key',
  'children',
  'style',
  'testID',
  'componentId',
  'componentName',
  'navigationType',
  'isBottomTab',
  'options',
  'enableEdgeSwipe',
  'showOfflineBar',
  'tabIcon',
  'tabIconName',
  'tabIndex',
  'topbarGradient',
  'topbarOverlay',
]);
const HANDLER_OR_STYLE = /^on[A-Z]|Style$/;

/** Anybody can write a link, so it sets only what a screen may be told from outside. */
export function toScreenProps(props: LinkProps = {}): ScreenProps {
  return Object.fromEntries(
    Object.entries(props).filter(
      ([name]) => !INNER_INPUTS.has(name) && !HANDLER_OR_STYLE.test(name),
    ),
  );
}
