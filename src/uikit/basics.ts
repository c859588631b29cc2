/** The smaller library of the same kit, for hosts that draw no pages with it. */
export { Badge } from './badges/Badge';
export { BadgeList } from './badges/BadgeList';
export { Button } from './buttons/Button';
export { ButtonList } from './buttons/ButtonList';
export { useWebAttributes } from './buttons/useWebAttributes';
export { parseToNumber } from './elements/parseToNumber';
export { CardStyleHero } from './hero/CardStyleHero';
export { TextBlock } from './text/TextBlock';
