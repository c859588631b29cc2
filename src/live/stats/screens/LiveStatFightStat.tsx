import { ScrollView, StyleSheet, View } from 'react-native';
import { CONTENT_COLUMN } from '#/athletes/components/metrics';
import { WinnerBadge } from '#/athletes/components/WinnerBadge';
import { ErrorState } from '#/components/ErrorState';
import { TopBarBackdrop, useTopBarOffset } from '#/components/frame/TopBarBackdrop';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { LABELS } from '#/labels/LABELS';
import { useKeepAwake } from '#/platform/keepAwake';
import { Style } from '#/theme/Style';
import type { LiveStatAthlete, LiveStatFight } from '../types';
import { LiveStatAthleteStats } from '../vocabulary';
import { FaceOff } from './FaceOff';
import { LiveNow } from './LiveNow';
import { LiveStatRow } from './LiveStatRow';
import { RoundBlock } from './RoundBlock';
import { type FightTarget, useLiveFight } from './useLiveFight';

const renderWinner = ({ winner }: LiveStatAthlete) =>
  winner ? (
    <View style={styles.winner}>
      <WinnerBadge label={LABELS.winner} size={Style.FONT_SIZE_SMALL} />
    </View>
  ) : null;

function Scoreboard({ fight, isLive }: { fight: LiveStatFight; isLive: boolean }) {
  useKeepAwake();
  const topBar = useTopBarOffset();
  const { blue, live, red } = fight;
  return (
    <>
      <ScrollView
        onScroll={topBar.onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
      >
        <FaceOff blue={blue} red={red} renderDetails={renderWinner}>
          {!!live && <LiveNow />}
          <RoundBlock fight={fight} isLive={isLive} />
        </FaceOff>
        <View style={[CONTENT_COLUMN, styles.rows]}>
          {Object.values(LiveStatAthleteStats).map(key => (
            <LiveStatRow
              key={key}
              label={key}
              leftValue={red?.stats?.[key]}
              rightValue={blue?.stats?.[key]}
            />
          ))}
        </View>
      </ScrollView>
      <TopBarBackdrop offset={topBar.offset} />
    </>
  );
}

function LiveStatFightStatPage(target: FightTarget) {
  const { fight, isLoading, retry } = useLiveFight(target);
  if (fight) return <Scoreboard fight={fight} isLive={target.isLive === true} />;
  return isLoading ? <Loader /> : <ErrorState onRetry={retry} />;
}

/** The statistics of one fight, updated live while it is on. */
export const LiveStatFightStat = withScreenWrapper(LiveStatFightStatPage);

const styles = StyleSheet.create({
  rows: { maxWidth: 820, paddingTop: Style.GUTTER, paddingBottom: Style.GUTTER_BIG },
  // Above the name, so that the rows don't move when it appears.
  winner: { position: 'absolute', top: -28 },
});
