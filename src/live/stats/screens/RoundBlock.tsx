import { FightText } from '#/athletes/components/FightText';
import { MUTED_COLOR } from '#/athletes/components/metrics';
import { getOptionalLabel, MISSING } from '#/athletes/format';
import { mapFightStatus, mapWinMethods } from '#/athletes/vocabulary';
import { isTablet } from '#/base/deviceType';
import { getRemainingTime } from '#/components/getRemainingTime';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { Style } from '#/theme/Style';
import type { LiveStatFight } from '../types';
import { AnimatedText } from './AnimatedText';

const ROUND_MINUTES = 5;
const CLOCK = /^\d+:\d+$/;
const SCALE = isTablet ? 1.4 : 1;

function getRound(
  { currentRound, currentRoundTime, result, status }: LiveStatFight,
  isLive: boolean,
) {
  if (!isLive)
    return {
      round: result?.endRound,
      clock: result?.endTime,
      label: mapWinMethods(result?.method),
    };
  const round = typeof currentRound === 'number' && currentRound > 0 ? currentRound : undefined;
  return { round, clock: currentRoundTime, label: mapFightStatus(status) };
}

function formatTimeLeft(clock: string): string {
  return CLOCK.test(clock) ? getRemainingTime(clock, ROUND_MINUTES) : clock;
}

/** The round, the time left in it, and the fight's status or result. */
export function RoundBlock({ fight, isLive }: { fight: LiveStatFight; isLive: boolean }) {
  const { round, clock, label } = getRound(fight, isLive);
  return (
    <>
      <FightText color={MUTED_COLOR}>{getLabel(LABELS.round)}</FightText>
      <AnimatedText
        size={1.5 * Style.FONT_SIZE_BIGGER * SCALE}
        testID="FIGHT_ROUND"
        text={String(round ?? MISSING)}
        variant="figure"
      />
      {/* Not animated: it changes every second. */}
      <FightText size={Style.FONT_SIZE_BIG * SCALE} testID="FIGHT_CLOCK" variant="figure">
        {round ? formatTimeLeft(clock ?? '') : ''}
      </FightText>
      <AnimatedText
        align="center"
        color={Style.TEXT_COLOR}
        size={Style.FONT_SIZE_SMALLER * SCALE}
        // Space for two lines, so that the round doesn't move with the status.
        style={{ minHeight: 3 * Style.FONT_SIZE_SMALLER * SCALE }}
        text={uppercase(getOptionalLabel(label))}
        variant="label"
      />
    </>
  );
}
