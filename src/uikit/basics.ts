/** A smaller entry point of the kit, for hosts that don't render server-driven pages. */
export { Badge } from './badges/Badge';
export { BadgeList } from './badges/BadgeList';
export { Button } from './buttons/Button';
export { ButtonList } from './buttons/ButtonList';
export { useWebAttributes } from './buttons/useWebAttributes';
export { parseToNumber } from './elements/parseToNumber';
export { CardStyleHero } from './hero/CardStyleHero';
export { TextBlock } from './text/TextBlock';
