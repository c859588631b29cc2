import { StyleSheet } from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS, type LabelKey } from '#/labels/LABELS';
import type { PlayerPhase } from '../engine/PlayerState';
import { ControlButton } from './ControlButton';
import { usePlayer, usePlayerState } from './PlayerContext';

const PAUSE = { icon: 'Pause', label: LABELS.pause };
const LOOKS: Partial<Record<PlayerPhase, { icon: string; label: LabelKey }>> = {
  playing: PAUSE,
  waiting: PAUSE,
  ended: { icon: 'Replay', label: LABELS.restart },
  failed: { icon: 'Retry', label: LABELS.retryButton },
};

export function PlayButton({ size }: { size?: number }) {
  const { player, view } = usePlayer();
  const phase = usePlayerState(state => state.phase);
  const { icon, label } = LOOKS[phase] ?? { icon: 'Play', label: LABELS.play };
  const isLoading = phase === 'idle' || phase === 'loading';
  return (
    <ControlButton
      disabled={isLoading}
      icon={icon}
      label={getLabel(label)}
      onPress={() => (phase === 'failed' ? player.retry() : player.togglePlaying())}
      size={size}
      // The loader takes its place while loading.
      style={isLoading && styles.hidden}
      testID={view.testIdentifiers.playPauseButton}
    />
  );
}

const styles = StyleSheet.create({ hidden: { opacity: 0 } });
