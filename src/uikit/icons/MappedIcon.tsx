import type { ElementProps } from '../elements/types';
import { Icon, type IconProps } from './Icon';

/** Renders a page's icon element. */
export function MappedIcon(props: Partial<ElementProps<IconProps>>) {
  return <Icon {...(props as IconProps)} />;
}
