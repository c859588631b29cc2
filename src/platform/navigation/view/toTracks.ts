import type { ViewAnimation } from '../types';
import type { Track } from './animateElement';

export function toTracks({ translationY, alpha }: ViewAnimation): Track[] {
  const tracks: Track[] = [];
  if (translationY) {
    const { from, to, duration } = translationY;
    const [start, end] = [`translateY(${from}px)`, `translateY(${to}px)`];
    tracks.push({ property: 'transform', from: start, to: end, duration });
  }
  if (alpha) {
    const { from, to, duration } = alpha;
    tracks.push({ property: 'opacity', from: String(from), to: String(to), duration });
  }
  return tracks;
}
