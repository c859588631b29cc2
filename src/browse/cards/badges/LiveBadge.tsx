import { Badge, type BadgeProps } from '#/components/badges/Badge';

/** The `Badge` props that card badges accept. */
export type CardBadgeProps = Omit<BadgeProps, 'icon' | 'children' | 'secondary' | 'primary'>;

export function LiveBadge(props: CardBadgeProps) {
  return <Badge {...props} icon="Live" />;
}
