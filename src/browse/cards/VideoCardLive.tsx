import { VideoCardBase, type VideoCardProps } from './VideoCardBase';

export function VideoCardLive(props: VideoCardProps) {
  return <VideoCardBase {...props} />;
}
