import { Badge } from '#/components/badges/Badge';
import type { CardBadgeProps } from './LiveBadge';

export function UpcomingReleaseBadge({
  upcomingReleaseTag,
  ...props
}: CardBadgeProps & { upcomingReleaseTag: string }) {
  return <Badge {...props} icon={upcomingReleaseTag} primary />;
}
