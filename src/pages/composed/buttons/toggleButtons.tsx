import { useState } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { MyListEvents } from '#/analytics/events';
import { getWatchlistItemType } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { SYSTEM_DEFINED_WATCHLIST } from '#/lists/watchlist/vocabulary';
import { showToast } from '#/navigation/overlays';
import { haptics } from '#/platform/haptics';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ScreenReader } from '#/uikit/text/ScreenReader';
import { useContentView } from '../ContentViewContext';
import { IconLabelButton } from './IconLabelButton';
import type { ComposedButtonProps } from './types';
import { useButtonPress } from './useButtonPress';
import { useIsFavourite, useIsInWatchlist } from './useButtonState';

/** Shows the new state at once, and the old one again if the handler reports a failure. */
async function toggle(isOn: boolean, setIsOn: (isOn: boolean) => void, save: () => unknown) {
  setIsOn(!isOn);
  haptics.selection();
  if ((await save()) !== false) return true;
  setIsOn(isOn);
  showToast({ message: getLabel(LABELS.sorrySomethingWentWrong) });
  return false;
}

export function FavouritesButton(props: ComposedButtonProps) {
  const [isFavourite, setIsFavourite] = useIsFavourite(props.action, useContentView().id);
  const press = useButtonPress(props);
  return (
    <IconLabelButton
      icon={isFavourite ? 'Star' : 'StarOutlined'}
      onPress={() => toggle(isFavourite, setIsFavourite, () => press({ favourite: !isFavourite }))}
      testID={props.testID}
      text={getLabel(isFavourite ? LABELS.removeFromFavourites : LABELS.addToFavourites)}
      type={props.type}
    />
  );
}

export function WatchlistButton(props: ComposedButtonProps) {
  const [isListed, setIsListed] = useIsInWatchlist(props.action);
  const [announcement, setAnnouncement] = useState('');
  const press = useButtonPress(props);

  const handleWatchlistPress = async () => {
    // Without My List, the handler lets the user choose a list.
    if (!SupportedFeatures.dynamic.enableMyList) return void press();
    const { id, type = '', watchlists: own } = props.action?.data ?? {};
    const watchlists = own?.length ? own : SYSTEM_DEFINED_WATCHLIST;
    const saving = toggle(isListed, setIsListed, () => press({ watchlists, toAdd: !isListed }));
    AnalyticsManager.track(isListed ? MyListEvents.REMOVE_FROM_LIST : MyListEvents.ADD_TO_LIST, {
      contentId: id,
      contentType: getWatchlistItemType(type),
    });
    if (!(await saving)) return;
    setAnnouncement(
      getLabel(isListed ? LABELS.watchlistItemRemoved : LABELS.addToWatchlistSuccess),
    );
  };

  return (
    <>
      <IconLabelButton
        icon={isListed ? 'AddedToWatchlist' : 'AddToWatchlist'}
        onPress={handleWatchlistPress}
        testID={props.testID}
        text={getLabel(isListed ? LABELS.addedToWatchlist : LABELS.addToWatchlist)}
        type={props.type}
      />
      <ScreenReader announcement={announcement} />
    </>
  );
}
