import { Badge } from '#/components/badges/Badge';
import type { CardBadgeProps } from './LiveBadge';

export function UltraHDBadge(props: CardBadgeProps) {
  return <Badge {...props} icon="4K" secondary />;
}
