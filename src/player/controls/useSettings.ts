import { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS, type LabelKey } from '#/labels/LABELS';
import { getLanguageName } from '#/labels/languages';
import type { Track } from '#/platform/player/view/types';
import { keepLeftToRight } from '#/text/rtlText';
import { usePlayer, usePlayerState } from './PlayerContext';

const RATES = [0.5, 0.75, 1, 1.25, 1.5, 2];

const QUALITIES: readonly { mode: RNBandwidthPolicyMode; label: LabelKey }[] = [
  { mode: RNBandwidthPolicyMode.AUTO, label: LABELS.qualityAuto },
  { mode: RNBandwidthPolicyMode.UNLIMITED, label: LABELS.qualityHigh },
  { mode: RNBandwidthPolicyMode.DATA_SAVER, label: LABELS.qualityLow },
];

interface Choice {
  key: string;
  text: string;
  isChosen: boolean;
  choose(): void;
}

interface Setting {
  title: string;
  choices: Choice[];
  testIDs?: { button: string; back: string; item?: string };
}

const toTrackChoices = (
  tracks: Track[],
  chosenId: string | undefined,
  choose: (id: string) => void,
): Choice[] =>
  tracks.map(({ id, language, name }) => ({
    key: id,
    // Subtitle files beside a stream have only a language code.
    text: (name === language && getLanguageName(name)) || name,
    isChosen: id === chosenId,
    choose: () => choose(id),
  }));

/** The player settings; one with fewer than two choices is omitted. */
export function useSettings(): Setting[] {
  const { config, player, view } = usePlayer();
  const tracks = usePlayerState(state => state.tracks);
  const chosenRate = usePlayerState(state => state.rate);
  const chosenMode = usePlayerState(state => state.bandwidthMode);
  const isLive = usePlayerState(({ source }) => source?.isLive);
  const isCasting = usePlayerState(({ receiver }) => !!receiver);
  const { testIdentifiers: ids } = view;
  const { audio, audioId, subtitles, subtitlesId } = tracks;
  const canLimit = config?.bandwidthPolicy && !isCasting;

  const settings: Setting[] = [
    {
      title: getLabel(LABELS.audio),
      choices: toTrackChoices(audio, audioId, id => player.chooseAudio(id)),
      testIDs: {
        button: ids.settingsAudioTrackButton,
        back: ids.audioTracksBackButton,
        item: ids.settingsAudioTrackItem,
      },
    },
    {
      title: getLabel(LABELS.subtitles),
      choices: [
        {
          key: 'off',
          text: getLabel(LABELS.subtitlesOff),
          isChosen: subtitlesId === undefined,
          choose: () => player.chooseSubtitles(),
        },
        ...toTrackChoices(subtitles, subtitlesId, id => player.chooseSubtitles(id)),
      ],
      testIDs: {
        button: ids.settingsSubtitleButton,
        back: ids.subtitlesBackButton,
        item: ids.settingsSubtitlesItem,
      },
    },
    {
      title: getLabel(LABELS.playbackRate),
      // Live streams have no playback rate setting.
      choices: (isLive ? [] : RATES).map(rate => ({
        key: String(rate),
        text: keepLeftToRight(`${rate}×`),
        isChosen: rate === chosenRate,
        choose: () => player.setRate(rate),
      })),
      testIDs: { button: ids.settingsRateButton, back: ids.settingsBackButton },
    },
    {
      title: getLabel(LABELS.playbackQuality),
      choices: (canLimit ? QUALITIES : []).map(({ mode, label }) => ({
        key: mode,
        text: getLabel(label),
        isChosen: mode === chosenMode,
        choose: () => player.setBandwidthMode(mode),
      })),
    },
  ];
  return settings.filter(({ choices }) => choices.length > 1);
}
