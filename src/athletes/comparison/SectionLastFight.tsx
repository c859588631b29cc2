import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { FightText } from '../components/FightText';
import { INWARD, MUTED_COLOR } from '../components/metrics';
import type { FighterViewModel } from '../fighterProfile/transformFighterStats';
import { formatCalendarDay, getOptionalLabel, MISSING } from '../format';
import type { FightCorner } from '../vocabulary';
import { ComparisonRow } from './ComparisonRow';

type LastFight = FighterViewModel['lastFight'];

function Side({ fight, corner }: { fight?: LastFight; corner: FightCorner }) {
  if (!fight?.opponent) return <FightText variant="figure">{MISSING}</FightText>;
  const small = { align: INWARD[corner].text, size: Style.FONT_SIZE_SMALLER };
  return (
    <>
      <FightText {...small} color={MUTED_COLOR}>
        {formatCalendarDay(fight.date)}
      </FightText>
      <FightText {...small}>
        {[fight.outcome, fight.method].map(getOptionalLabel).filter(Boolean).join(' - ')}
      </FightText>
      <FightText numberOfLines={1} size={Style.FONT_SIZE_SMALL} variant="title">
        {fight.opponent}
      </FightText>
    </>
  );
}

export function SectionLastFight(props: { lastFight1?: LastFight; lastFight2?: LastFight }) {
  return (
    <ComparisonRow
      blue={<Side corner="blue" fight={props.lastFight2} />}
      label={LABELS.lastFight}
      red={<Side corner="red" fight={props.lastFight1} />}
    />
  );
}
