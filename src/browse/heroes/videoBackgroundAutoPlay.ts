/** The user preference for hero previews: off, video only, or video with audio. */
export const VideoBackgroundAutoPlay = {
  NONE: 'NONE',
  AUDIO_AND_VIDEO: 'AUDIO_AND_VIDEO',
  VIDEO_ONLY: 'VIDEO_ONLY',
} as const;
export type VideoBackgroundAutoPlay =
  (typeof VideoBackgroundAutoPlay)[keyof typeof VideoBackgroundAutoPlay];

/** The preference as the two toggles shown to the user. */
export interface VideoBackgroundSwitches {
  videoBackground: boolean;
  autoPlayAudio: boolean;
}

const { NONE, AUDIO_AND_VIDEO, VIDEO_ONLY } = VideoBackgroundAutoPlay;

export function transformDataWithVideoBackgroundAutoPlay(value?: string): VideoBackgroundSwitches {
  return {
    videoBackground: value === AUDIO_AND_VIDEO || value === VIDEO_ONLY,
    autoPlayAudio: value === AUDIO_AND_VIDEO,
  };
}

function toValue(
  { videoBackground, autoPlayAudio }: VideoBackgroundSwitches,
  changed: keyof VideoBackgroundSwitches,
): VideoBackgroundAutoPlay {
  // Audio requires video, so turning audio on also turns video on.
  if (autoPlayAudio) {
    return videoBackground || changed === 'autoPlayAudio' ? AUDIO_AND_VIDEO : NONE;
  }
  return videoBackground ? VIDEO_ONLY : NONE;
}

/** Returns the preference to store when one of its toggles changes. */
export function getVideoBackgroundAutoPlayKeyValue(
  data: { videoBackgroundAutoPlay?: string },
  key: keyof VideoBackgroundSwitches,
  value: boolean,
): { key: 'videoBackgroundAutoPlay'; value: VideoBackgroundAutoPlay } {
  const switches = transformDataWithVideoBackgroundAutoPlay(data.videoBackgroundAutoPlay);
  return {
    key: 'videoBackgroundAutoPlay',
    value: toValue({ ...switches, [key]: value }, key),
  };
}
