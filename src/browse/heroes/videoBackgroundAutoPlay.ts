/** Whether previews play behind heroes, and with what; kept with the user's preferences. */
export const VideoBackgroundAutoPlay = {
  NONE: 'NONE',
  AUDIO_AND_VIDEO: 'AUDIO_AND_VIDEO',
  VIDEO_ONLY: 'VIDEO_ONLY',
} as const;
export type VideoBackgroundAutoPlay =
  (typeof VideoBackgroundAutoPlay)[keyof typeof VideoBackgroundAutoPlay];

/** The preference as the two switches that the user sees. */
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
  // There is no sound without a picture: wanting it switches the video on.
  if (autoPlayAudio) {
    return videoBackground || changed === 'autoPlayAudio' ? AUDIO_AND_VIDEO : NONE;
  }
  return videoBackground ? VIDEO_ONLY : NONE;
}

/** The preference to keep when one of its switches is moved. */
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
