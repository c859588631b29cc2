import { Badge, type BadgeProps } from '#/components/badges/Badge';

/** What the badges of cards take of a general badge. */
export type CardBadgeProps = Omit<BadgeProps, 'icon' | 'children' | 'secondary' | 'primary'>;

export function LiveBadge(props: CardBadgeProps) {
  return <Badge {...props} icon="Live" />;
}
