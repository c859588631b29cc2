import type { Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PlayButtonEvents } from '#/analytics/events';
import { playVideoFromList } from '#/components/access/playVideoFromList';
import type { SheetProps } from '#/components/sheets/types';
import type { ContentItem } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { SheetButton } from './SheetButton';
import type { SheetItem } from './types';

interface PlayButtonsProps extends Pick<SheetProps, 'dismiss'> {
  item: SheetItem;
  /** The content item with its watch progress. */
  watched?: ContentItem;
  focusRef: Ref<ViewInstance>;
}

/** Play, or Resume and Restart for a partly watched video. */
export function PlayButtons({ item, watched, focusRef, dismiss }: PlayButtonsProps) {
  const { id, type = EContentType.VOD } = item;
  const { watchProgress = 0, watchStatus } = watched ?? {};

  const play = (event: string, from: { watchProgress: number; watchStatus?: string }) => {
    AnalyticsManager.track(event, { id, type: item.type });
    dismiss(() => playVideoFromList(NavigationState.componentId)({ videoId: id, type, ...from }));
  };
  const playFromStart = () =>
    play(PlayButtonEvents.PLAY_FROM_BEGINNING_BUTTON, { watchProgress: 0 });
  const resume = () => play(PlayButtonEvents.RESUME_PLAY_BUTTON, { watchProgress, watchStatus });

  if (!(watchProgress > 0)) {
    return <SheetButton icon="Play" label={LABELS.play} onPress={playFromStart} ref={focusRef} />;
  }
  return (
    <>
      <SheetButton icon="Play" label={LABELS.resume} onPress={resume} ref={focusRef} />
      <SheetButton icon="Restart" label={LABELS.restart} onPress={playFromStart} />
    </>
  );
}
