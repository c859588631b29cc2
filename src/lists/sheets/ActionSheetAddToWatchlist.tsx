import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { Button } from '#/components/Button';
import { ContentLoader } from '#/components/ContentLoader';
import { Loader } from '#/components/Loader';
import { SheetActions } from '#/components/sheets/SheetActions';
import { ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET } from '#/components/sheets/timing';
import type { SheetProps } from '#/components/sheets/types';
import { Touchable } from '#/components/Touchable';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showActionSheet } from '#/navigation/overlays';
import { haptics } from '#/platform/haptics';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { DISABLED_ON_PANEL } from '#/theme/buttonColors';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { CheckboxBlank } from '#/uikit/icons/artwork/CheckboxBlank';
import { CheckboxFilled } from '#/uikit/icons/artwork/CheckboxFilled';
import { WatchlistActions } from '../watchlist/actions';
import { WatchlistSelectors } from '../watchlist/selectors';
import type { WatchlistRecord } from '../watchlist/types';
import { ActionSheetCreateWatchlist } from './ActionSheetCreateWatchlist';
import { WatchlistActionSheetWrapper } from './WatchlistActionSheetWrapper';

interface ActionSheetAddToWatchlistProps extends Pick<SheetProps, 'dismiss' | 'onScrollY'> {
  contentId?: ContentId;
  contentType?: string;
}

/** How long the check mark shows before the sheet closes automatically. */
const SUCCESS_DURATION = 800;
/** Delay that lets a new watchlist appear before it is selected. */
const ARRIVAL_DURATION = 500;
const STILL_ROWS = 3;
const ROW_HEIGHT = 48;
const BOX_SIZE = 24;
/** Height reserved for the rest of the screen and the sheet. */
const OTHER_HEIGHT = 350;

function fetchWatchlists(): void {
  dispatch(WatchlistActions.fetchRequest());
}

function WatchlistRow({
  watchlist,
  isChecked,
  onPress,
}: {
  watchlist: WatchlistRecord;
  isChecked: boolean;
  onPress(): void;
}) {
  const fonts = useRealm()?.theme.fonts;
  const Box = isChecked ? CheckboxFilled : CheckboxBlank;
  return (
    <Touchable
      accessibilityLabel={watchlist.name}
      aria-checked={isChecked}
      hitSlop={Style.hitSlop()}
      onPress={onPress}
      role="checkbox"
      style={styles.row}
    >
      <Box
        fill={isChecked ? Style.WHITE_COLOR : undefined}
        height={BOX_SIZE}
        viewBox="0 0 24 24"
        width={BOX_SIZE}
      />
      <QORText numberOfLines={1} style={[styles.name, { fontFamily: fonts?.secondaryName }]}>
        {watchlist.name}
      </QORText>
    </Touchable>
  );
}

function NoWatchlists() {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <QORText style={[styles.empty, { fontFamily }]}>
      {getLabel(LABELS.noWatchlistsAvailable)}
    </QORText>
  );
}

function RetryButton({ onPress }: { onPress(): void }) {
  return <Button onPress={onPress} style={styles.retry} text={getLabel(LABELS.retryButton)} />;
}

const moreLoader = (
  <View style={{ height: ROW_HEIGHT }}>
    <Loader size={24} />
  </View>
);

/** Adds a video to one of the user's watchlists, or opens the sheet to create one. */
export function ActionSheetAddToWatchlist({
  contentId,
  contentType,
  dismiss,
  onScrollY,
}: ActionSheetAddToWatchlistProps) {
  const { watchlists, pagingInfo, isFetching, isFetchingNext, isAdding, error } = useSelector(
    WatchlistSelectors.getState,
  );
  const [selectedId, setSelectedId] = useState<ContentId>();
  const [isSubmitted, setSubmitted] = useState(false);
  const [isOpening, setOpening] = useState(true);
  /** The new watchlist, until the reload that follows has ended. */
  const [createdId, setCreatedId] = useState<ContentId>();

  useEffect(() => {
    const timer = setTimeout(() => {
      fetchWatchlists();
      setOpening(false);
    }, ACTION_SHEET_ANIMATION_DURATION_WITH_OFFSET);
    return () => clearTimeout(timer);
  }, []);

  useDidUpdateEffect(() => {
    if (isAdding || error) return undefined;
    haptics.notification('success');
    setSubmitted(true);
    const timer = setTimeout(() => dismiss(), SUCCESS_DURATION);
    return () => clearTimeout(timer);
  }, [isAdding]);

  useDidUpdateEffect(() => {
    if (error) haptics.notification('error');
  }, [error]);

  useDidUpdateEffect(() => {
    if (isFetching || createdId === undefined) return undefined;
    const timer = setTimeout(() => {
      setCreatedId(undefined);
      // It is missing if the reload failed.
      const created = watchlists.find(({ watchlistExternalId: id }) => id === createdId);
      setSelectedId(created?.watchlistExternalId);
    }, ARRIVAL_DURATION);
    return () => clearTimeout(timer);
  }, [isFetching]);

  const rows = useIsLowWindow() ? STILL_ROWS - 1 : STILL_ROWS;
  const isDisabled = selectedId === undefined || !watchlists.length;

  const fetchMore = () => {
    if (!pagingInfo?.moreDataAvailable || isFetchingNext) return;
    dispatch(WatchlistActions.fetchNextRequest({ lastSeen: pagingInfo.lastSeen }));
  };
  const save = () => {
    if (!contentId || !contentType || selectedId === undefined || isSubmitted) return;
    const content = [{ contentType, id: String(contentId) }];
    dispatch(WatchlistActions.addContentRequest({ content, watchlistExternalId: selectedId }));
  };
  const create = () =>
    showActionSheet(ActionSheetCreateWatchlist, {
      actionSheetTitle: getLabel(LABELS.createWatchlist),
      onCreate: setCreatedId,
    });

  return (
    <WatchlistActionSheetWrapper errorContext="watchlistAdd">
      <View style={[styles.listArea, { minHeight: rows * ROW_HEIGHT }]}>
        <ContentLoader data isLoading={isOpening || isFetching || createdId !== undefined}>
          <FlatList
            data={watchlists}
            extraData={selectedId}
            keyExtractor={({ watchlistExternalId }) => String(watchlistExternalId)}
            ListEmptyComponent={error ? <RetryButton onPress={fetchWatchlists} /> : NoWatchlists}
            ListFooterComponent={pagingInfo?.moreDataAvailable && !error ? moreLoader : undefined}
            onEndReached={fetchMore}
            onScroll={({ nativeEvent }) => onScrollY(nativeEvent.contentOffset.y)}
            renderItem={({ item: watchlist }) => {
              const { watchlistExternalId: id } = watchlist;
              const isChecked = id === selectedId;
              return (
                <WatchlistRow
                  isChecked={isChecked}
                  onPress={() => setSelectedId(isChecked ? undefined : id)}
                  watchlist={watchlist}
                />
              );
            }}
            renderScrollComponent={props => <PullScrollView {...props} />}
            scrollEnabled={watchlists.length > rows}
            scrollEventThrottle={16}
          />
        </ContentLoader>
      </View>
      <SheetActions style={styles.actions}>
        <Button
          disabled={isDisabled}
          loading={isAdding}
          onPress={save}
          style={[styles.button, isDisabled && DISABLED_ON_PANEL]}
          submitState={{ submitted: isSubmitted, icon: 'Tick' }}
          text={getLabel(LABELS.save)}
          type={ButtonType.PRIMARY}
        />
        <Button
          onPress={create}
          style={styles.button}
          text={getLabel(LABELS.create)}
          type={ButtonType.SECONDARY}
        />
      </SheetActions>
    </WatchlistActionSheetWrapper>
  );
}

const styles = StyleSheet.create({
  listArea: {
    flexShrink: 1,
    maxHeight: Style.LONG_DIMENSION - OTHER_HEIGHT,
    marginBottom: Style.GUTTER,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: ROW_HEIGHT,
    gap: Style.GUTTER_SMALL,
  },
  name: { flex: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  empty: {
    maxWidth: 240,
    alignSelf: 'center',
    paddingVertical: Style.GUTTER_BIG,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  retry: { alignSelf: 'center', marginVertical: Style.GUTTER_BIG },
  actions: { marginBottom: Style.GUTTER_SMALL },
  button: { marginBottom: 0, marginHorizontal: 0 },
});
