import { StyleSheet } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { Image } from '#/platform/image';
import type { Player } from '../engine/Player';

/** Stands in for the video while it plays on a cast device. */
export function CastPoster({ player }: { player: Player }) {
  const uri = useObservable(player.state, ({ posterUrl, receiver }) => receiver && posterUrl);
  if (!uri) return null;
  return <Image resizeMode="cover" source={{ uri }} style={styles.poster} />;
}

const styles = StyleSheet.create({ poster: { ...StyleSheet.absoluteFill, opacity: 0.6 } });
