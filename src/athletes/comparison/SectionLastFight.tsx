import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';
import { INWARD, MUTED_COLOR } from '../components/metrics';
import type { FighterViewModel } from '../fighterProfile/transformFighterStats';
import { formatCalendarDay, getOptionalLabel, MISSING } from '../format';
import type { FightCorner } from '../vocabulary';
import { ComparisonRow } from './ComparisonRow';

type LastFight = FighterViewModel['lastFight'];

const getResult = ({ outcome, method }: LastFight) =>
  [outcome, method].map(getOptionalLabel).filter(Boolean).join(' - ');

function describe(fight?: LastFight): string {
  if (!fight?.opponent) return MISSING;
  return [formatCalendarDay(fight.date), getResult(fight), fight.opponent].join(' ');
}

function Side({ fight, corner }: { fight?: LastFight; corner: FightCorner }) {
  if (!fight?.opponent) return <FightText variant="figure">{MISSING}</FightText>;
  const small = { align: INWARD[corner].text, size: Style.FONT_SIZE_SMALLER };
  return (
    <>
      <FightText {...small} color={MUTED_COLOR}>
        {formatCalendarDay(fight.date)}
      </FightText>
      <FightText {...small}>{getResult(fight)}</FightText>
      <FightText numberOfLines={1} size={Style.FONT_SIZE_SMALL} variant="title">
        {fight.opponent}
      </FightText>
    </>
  );
}

interface SectionLastFightProps {
  lastFight1?: LastFight;
  lastFight2?: LastFight;
}

export function SectionLastFight({ lastFight1, lastFight2 }: SectionLastFightProps) {
  return (
    <ComparisonRow
      blue={<Side corner="blue" fight={lastFight2} />}
      label={LABELS.lastFight}
      red={<Side corner="red" fight={lastFight1} />}
      spoken={[describe(lastFight1), describe(lastFight2)]}
    />
  );
}
