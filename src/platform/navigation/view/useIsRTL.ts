import { useObservable } from '#/lib/useObservable';
import { host } from '../index';

/** The chrome uses the layout direction from the screen options. */
export const useIsRTL = (): boolean =>
  useObservable(host.tree.front, ({ layout }) => layout?.direction === 'rtl');
