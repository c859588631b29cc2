import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Panel, PanelRow } from './Panel';
import { usePlayer, usePlayerState } from './PlayerContext';

/** The next videos in the current list. */
export function VideoListPanel({ onClose }: { onClose: () => void }) {
  const { player, view } = usePlayer();
  const following = usePlayerState(state => state.following);
  return (
    <Panel onBack={onClose} title={getLabel(LABELS.upNext)}>
      {following.map(video => (
        <PanelRow
          key={video.id}
          onPress={() => {
            onClose();
            player.playOther(video);
          }}
          testID={view.testIdentifiers.playlistItem}
          text={video.title}
        />
      ))}
    </Panel>
  );
}
