import type { ElementInputs } from '../elements/types';
import { Icon, type IconProps } from './Icon';

/** Renders a page's icon element. */
export function MappedIcon(inputs: Partial<ElementInputs<IconProps>>) {
  return <Icon {...(inputs as IconProps)} />;
}
