import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid } from '#/base/deviceType';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { RootState } from '#/base/store';
import { dispatch } from '#/base/store';
import { AccessibilityActions } from '#/components/accessibility/roles';
import { ContentTag } from '#/components/badges/ContentTag';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import type { SheetProps } from '#/components/sheets/types';
import { useStoredContent } from '#/components/sheets/useStoredContent';
import { ContentActions } from '#/content/actions';
import { HeartbeatSelectors } from '#/content/heartbeats/selectors';
import { getVodItemWithLatestWatchProgress } from '#/content/heartbeats/watchProgress';
import type { ContentId, ContentItem } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { DownloadStatus } from '#/downloads/DownloadStatus';
import { getDownloadStatusText } from '#/downloads/getDownloadStatusText';
import { DownloadSelectors } from '#/downloads/selectors';
import { DownloadStates } from '#/downloads/types';
import { getDuration } from '#/labels/dates/durations';
import { LABELS } from '#/labels/LABELS';
import { shareContent } from '#/navigation/share/shareContent';
import { PullScrollView } from '#/platform/pullDown/PullScrollView';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { DeleteButton, DownloadButton, DownloadItemButton } from './DownloadButtons';
import { FavouriteButton } from './FavouriteButton';
import { PlayButtons } from './PlayButtons';
import { SheetButton } from './SheetButton';
import type { SheetDownload, SheetItem } from './types';
import { WatchlistButton } from './WatchlistButton';

interface ContentActionSheetProps
  extends Pick<SheetProps, 'dismiss' | 'focusTargetRef' | 'onScrollY'> {
  item: SheetItem;
  /** The id of the item's download. */
  id: ContentId;
}

const LINE_HEIGHT = 1.4;
const CLOSED_CAPTIONS = 'CC';
const UNDER_WAY: DownloadStates[] = [DownloadStates.DOWNLOADING, DownloadStates.PAUSED];

function useDownload(item: SheetItem, id: ContentId): SheetDownload {
  const [getItemById] = useState(DownloadSelectors.makeGetItemById);
  const download = useSelector((state: RootState) => getItemById(state, id));
  return download ?? { ...item, downloadState: DownloadStates.NOT_DOWNLOADED };
}

/** The stored content item, fetched if it is missing and the device is online. */
function useContent({ id, type = EContentType.VOD }: SheetItem) {
  // A playlist stores its videos under their own type, while a fetched one is always a VOD.
  const video = useStoredContent(id, EContentType.VOD);
  const listed = useStoredContent(id, type);
  const content = video ?? listed;
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const [hasFailed, setFailed] = useState(false);
  const isMissing = !content && !isOffline;
  useEffect(() => {
    if (!isMissing || hasFailed) return;
    const onFailure = () => setFailed(true);
    dispatch(ContentActions.fetchContentByIdRequest({ id, type, onFailure }));
  }, [isMissing, hasFailed, id, type]);
  return { content, hasFailed, isMissing, retry: () => setFailed(false) };
}

function ShareButton({ content }: { content?: ContentItem }) {
  if (!SupportedFeatures.dynamic.enableSharing) return null;
  const { id, type, title, socialSharingDetail } = content ?? {};
  // It shows its own error alerts.
  const share = () =>
    void shareContent({ id: Number(id), type, title, ...socialSharingDetail, isDownloaded: false });
  return <SheetButton icon="Share" label={LABELS.share} onPress={share} />;
}

interface AboutProps {
  content?: ContentItem;
  download: SheetDownload;
  /** Accessibility actions for each text element. */
  textProps: Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>;
}

function About({ content, download, textProps }: AboutProps) {
  const fonts = useRealm()?.theme.fonts;
  const description = content?.description || download.description;
  const seconds = content?.duration || download.duration;
  const duration = seconds ? getDuration(seconds) : '';
  const hasSubtitles = !!download.subtitles?.length;
  const spoken = [duration, hasSubtitles && CLOSED_CAPTIONS].filter(Boolean).join(' ');
  return (
    <>
      {!!description && (
        <QORText {...textProps} style={[styles.description, { fontFamily: fonts?.secondaryName }]}>
          {description}
        </QORText>
      )}
      <View
        {...textProps}
        {...(spoken && { accessible: true, accessibilityLabel: spoken, role: 'img' })}
        style={styles.tags}
      >
        <ContentTag isLast={!hasSubtitles} text={duration || '-'} />
        {hasSubtitles && <ContentTag isLast text={CLOSED_CAPTIONS} />}
      </View>
    </>
  );
}

/** The action sheet for one video, opened from a card or the downloads list. */
export function ContentActionSheet({
  item,
  id,
  dismiss,
  focusTargetRef,
  onScrollY,
}: ContentActionSheetProps) {
  const { content, hasFailed, isMissing, retry } = useContent(item);
  const heartbeats = useSelector(HeartbeatSelectors.getHeartbeatState);
  const download = useDownload(item, id);
  const backgroundColor = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const { downloadState, progress } = download;
  const isDownloadItem = item.isDownloadItem ?? false;
  const textProps: AboutProps['textProps'] = isAndroid
    ? {
        accessibilityActions: [{ name: AccessibilityActions.ACTIVATE }],
        onAccessibilityAction: () => dismiss(),
      }
    : {};

  if (isMissing) {
    return (
      <View style={[styles.loading, { backgroundColor }]}>
        {hasFailed ? <ErrorState isFullScreen={false} onRetry={retry} /> : <Loader />}
      </View>
    );
  }
  return (
    <PullScrollView
      contentContainerStyle={[
        styles.content,
        { paddingBottom: Math.max(bottom, Style.GUTTER_SMALL) },
      ]}
      onScroll={({ nativeEvent }) => onScrollY(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      style={[styles.sheet, { backgroundColor }]}
    >
      <About content={content} download={download} textProps={textProps} />
      {(isDownloadItem || UNDER_WAY.includes(downloadState)) && (
        <View
          {...textProps}
          accessibilityLabel={getDownloadStatusText(downloadState, progress)}
          accessible
        >
          <DownloadStatus id={id} />
        </View>
      )}
      <View style={styles.buttons}>
        {isDownloadItem ? (
          <DownloadItemButton dismiss={dismiss} download={download} focusRef={focusTargetRef} />
        ) : (
          <PlayButtons
            dismiss={dismiss}
            focusRef={focusTargetRef}
            item={item}
            watched={getVodItemWithLatestWatchProgress(content, heartbeats)}
          />
        )}
        {!isDownloadItem && item.isDownloadable && SupportedFeatures.dynamic.enableDownloadToGo && (
          <DownloadButton download={download} />
        )}
        <WatchlistButton content={content} record={download} />
        {!isDownloadItem && <FavouriteButton item={item} />}
        {!isDownloadItem && <ShareButton content={content} />}
        <DeleteButton closesFirst={isDownloadItem} dismiss={dismiss} download={download} />
      </View>
    </PullScrollView>
  );
}

const styles = StyleSheet.create({
  loading: { minHeight: 240, paddingBottom: Style.GUTTER_BIGGER },
  sheet: { flexGrow: 0, flexShrink: 1 },
  content: {
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingTop: Style.GUTTER,
  },
  description: {
    marginBottom: Style.GUTTER_SMALL,
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    lineHeight: LINE_HEIGHT * Style.FONT_SIZE_SMALL,
  },
  tags: { flexDirection: 'row', alignSelf: 'flex-start', marginBottom: Style.GUTTER_SMALL },
  buttons: { marginTop: Style.GUTTER_SMALL },
});
