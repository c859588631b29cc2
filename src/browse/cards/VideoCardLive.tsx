import { VideoCardBase, type VideoCardProps } from './VideoCardBase';

/** The card of a live event. */
export function VideoCardLive(props: VideoCardProps) {
  return <VideoCardBase {...props} />;
}
