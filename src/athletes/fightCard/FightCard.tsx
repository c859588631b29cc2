import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SubEvent } from '#/content/types';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { FighterStats } from '../comparison/FighterStats';
import { EventList } from './EventList';
import { getIdsFromMatchup } from './getIdsFromMatchup';

interface FightCardProps {
  componentId?: string;
  subEvents?: SubEvent[];
  /** Uses two columns on tablets. */
  grid?: boolean;
  /** If false, the comparison replaces the list in place. */
  shouldOpenInNewScreen?: boolean;
  /** False inside another vertical list. */
  scrollEnabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The bouts of an event; each opens the comparison of its fighters. */
export function FightCard({
  componentId,
  subEvents,
  shouldOpenInNewScreen = true,
  ...listProps
}: FightCardProps) {
  const [openBout, setOpenBout] = useState<SubEvent>();
  if (!subEvents) return null;

  const getPair = (bout: SubEvent) => {
    const [id1, id2] = getIdsFromMatchup(bout);
    return { id1, id2, withExternalIds: true };
  };
  if (openBout)
    return (
      <FighterStats {...getPair(openBout)} displayInline onClose={() => setOpenBout(undefined)} />
    );

  const open = (bout: SubEvent) =>
    shouldOpenInNewScreen
      ? navigate({ componentId, screen: Screens.FIGHTER_STATS, passProps: getPair(bout) })
      : setOpenBout(bout);
  return <EventList {...listProps} data={subEvents} onRowPress={open} />;
}
