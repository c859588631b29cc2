import { Badge } from '#/components/badges/Badge';
import { getDateTime } from '#/labels/dates/appDates';
import type { CardBadgeProps } from './LiveBadge';

export function StartDateBadge({
  startDate = 0,
  ...props
}: CardBadgeProps & { startDate?: number | string }) {
  return <Badge {...props} icon={getDateTime(startDate)} secondary />;
}
