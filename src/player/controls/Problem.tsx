import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/Button';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useAnnouncement } from '#/platform/announcement';
import { ButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { PlaybackErrorKind } from '../engine/problems';
import { Countdown } from '../view/Countdown';
import { ControlText } from './ControlText';
import { usePlayer, usePlayerState } from './PlayerContext';

/** Milliseconds. All countdowns end in the same second, and the requests that follow mustn't. */
const SPREAD = 10_000;

/** Starts an unreleased video soon after its release. */
function ReleaseCountdown({ releasedAt }: { releasedAt: number }) {
  const { player } = usePlayer();
  const [isReleased, setReleased] = useState(false);
  useEffect(() => {
    if (!isReleased) return undefined;
    const timer = setTimeout(() => player.retry(), Math.random() * SPREAD);
    return () => clearTimeout(timer);
  }, [isReleased, player]);
  return (
    <Countdown
      headerStyle={styles.text}
      onExpiry={() => setReleased(true)}
      startDate={releasedAt}
    />
  );
}

/**
 * Shows the playback error with Retry; an unreleased video gets a countdown and starts
 * automatically.
 */
export function Problem() {
  const { player, view } = usePlayer();
  const problem = usePlayerState(state => state.problem);
  const releasedAt = usePlayerState(state => state.releasedAt);
  const isBroken = problem === PlaybackErrorKind.PLAYBACK;
  const text = getLabel(isBroken ? LABELS.errorLoadingVideo : LABELS.contentNotAvailable);
  useAnnouncement(problem && !releasedAt ? text : '');
  if (!problem) return null;
  return (
    <View
      pointerEvents="box-none"
      // An alert would announce the countdown every second.
      role={releasedAt ? undefined : 'alert'}
      style={styles.box}
    >
      {releasedAt ? (
        <ReleaseCountdown key={releasedAt} releasedAt={releasedAt} />
      ) : (
        <>
          <ControlText style={styles.text}>{text}</ControlText>
          <Button
            icon="Retry"
            onPress={() => player.retry()}
            testID={view.testIdentifiers.retryButton}
            text={getLabel(LABELS.retryButton)}
            type={ButtonType.PRIMARY}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Style.GUTTER_SMALL,
  },
  text: { fontSize: Style.FONT_SIZE, textAlign: 'center' },
});
