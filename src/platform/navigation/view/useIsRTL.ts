import { useSlice } from '#/lib/useSlice';
import { host } from '../index';

/** The chrome follows the direction that the options of the screens name. */
export const useIsRTL = (): boolean =>
  useSlice(host.tree.front, ({ layout }) => layout?.direction === 'rtl');
