/** A smaller entry point of the kit, for hosts that don't render server-driven pages. */
export { Badge } from './badges/Badge';
export { BadgeList } from './badges/BadgeList';
export { Button } from './buttons/Button';
export { ButtonList } from './buttons/ButtonList';
export { useWebAttributes } from './buttons/useWebAttributes';
export { Countdown } from './countdown/Countdown';
export { parseToNumber } from './elements/parseToNumber';
export { Heading } from './headers/Heading';
export { CardStyleHero } from './hero/CardStyleHero';
export { GroupList } from './layout/GroupList';
export { LiveIndicatorWithDuration } from './progress/LiveIndicatorWithDuration';
export { ProgressBar } from './progress/ProgressBar';
export { Tabs } from './tabs/Tabs';
export { Tag } from './tags/Tag';
export { TagList } from './tags/TagList';
export { TextBlock } from './text/TextBlock';
