import type { ScreenProps } from '#/platform/navigation/types';
import type { LinkProps } from './types';

/** Props that come from the host, the screen wrapper or other screens, never from a link. */
const INTERNAL_PROPS = new Set([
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
  'topbarOpaque',
  'topbarOverlay',
]);
const HANDLER_OR_STYLE = /^on[A-Z]|Style$/;

/** Links are untrusted, so they may only set props that are safe to accept from outside. */
export function toScreenProps(props: LinkProps = {}): ScreenProps {
  return Object.fromEntries(
    Object.entries(props).filter(
      ([name]) => !INTERNAL_PROPS.has(name) && !HANDLER_OR_STYLE.test(name),
    ),
  );
}
