import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { TestIDs } from '#/base/TestIDs';
import { AddToCalendarButton } from '#/components/calendar/AddToCalendarButton';
import { hasEnded } from '#/components/calendar/addToCalendar';
import { Icon } from '#/components/images/Icon';
import { StyledButton } from '#/components/StyledButton';
import { EContentType, isContentLive, isContentVod } from '#/content/vocabulary';
import { ButtonDownload } from '#/downloads/ButtonDownload';
import { DownloadManager } from '#/downloads/DownloadManager';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { showWatchlistSheet } from '#/lists/sheets/showWatchlistSheet';
import { shareContent } from '#/navigation/share/shareContent';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { QORText } from '#/text/QORText';
import { getLineHeightMultiplierByLanguage } from '#/theme/lineHeights';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { GlobalIconNames } from '#/uikit/icons/GlobalIconNames';
import type { SessionVideo } from '../video/types';
import { TextToggle } from './TextToggle';

interface VideoEventInfoProps {
  content: Partial<SessionVideo>;
  videoTitle: string;
  videoDescription?: string;
  isFetching?: boolean;
  isTrailer?: boolean;
  /** The video was opened from the downloads. */
  shouldPlayOffline?: boolean;
  setFavourite: () => void;
}

const ICON_SIZE = 22;
const DESCRIPTION_LINES = 4;
const LINE_HEIGHT = 1.3;

interface ActionProps {
  icon: string;
  label: string;
  isLabelHidden?: boolean;
  onPress: () => void;
  testID?: string;
}

function Action({ icon, label, isLabelHidden, onPress, testID }: ActionProps) {
  const text = getLabel(label);
  return (
    <StyledButton
      accessibilityLabel={text}
      beforeElement={<Icon height={ICON_SIZE} icon={icon} style={styles.icon} width={ICON_SIZE} />}
      isCompact
      onPress={onPress}
      testID={testID}
      text={isLabelHidden ? undefined : text}
      type={ButtonType.TERTIARY}
    />
  );
}

function share({ id, type, title, socialSharingDetail }: Partial<SessionVideo>): void {
  const { universalLink, trackingConfiguration } = socialSharingDetail ?? {};
  void shareContent({ id, type, title, universalLink, trackingConfiguration });
}

/**
 * The video's action buttons, in display order. The first ones show only their icons where that many
 * labels don't fit.
 */
function useActions(props: VideoEventInfoProps, hiddenLabels: number): ReactElement[] {
  const { content, isFetching, setFavourite, shouldPlayOffline } = props;
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const { enableMyList, enableSharing, enableWatchlist } = SupportedFeatures.dynamic;
  const { id = 0, favourite = false, live = false, title, description } = content;
  const canKeep = isContentVod(content) && !isOffline && !isGuest;
  // Offline, the video's record is a stub that doesn't say whether it is downloadable.
  const isDownloadOffered =
    isContentVod(content) &&
    (content.isDownloadable || shouldPlayOffline) &&
    DownloadManager.enabled;
  const { startDate = 0, endDate } = content;
  const calendarEvent = { eventId: id, startDate, endDate, description, title };
  const isAhead = isContentLive(content) && content.live === false && !hasEnded(calendarEvent);

  return [
    enableSharing && (
      <Action
        icon={GlobalIconNames.SHARE}
        isLabelHidden={hiddenLabels > 0}
        key="share"
        label={LABELS.share}
        onPress={() => share(content)}
      />
    ),
    canKeep && enableWatchlist && !enableMyList && (
      <Action
        icon={GlobalIconNames.ADD_TO_WATCHLIST}
        isLabelHidden={hiddenLabels > 1}
        key="watchlist"
        label={LABELS.addToWatchlist}
        onPress={() => showWatchlistSheet({ id, type: EContentType.VOD })}
      />
    ),
    canKeep && !enableWatchlist && !isFetching && (
      <Action
        icon={favourite ? 'Star' : 'StarOutlined'}
        isLabelHidden={hiddenLabels > 1}
        key="favourite"
        label={favourite ? LABELS.addedToFavourites : LABELS.addToFavourites}
        onPress={setFavourite}
        testID={
          favourite ? TestIDs.REMOVE_FROM_FAVOURITES_BUTTON : TestIDs.ADD_TO_FAVOURITES_BUTTON
        }
      />
    ),
    isDownloadOffered && (
      <ButtonDownload
        buttonType={ButtonType.TERTIARY}
        containerSize={24}
        iconSize={20}
        id={id}
        isCompact
        key="download"
        title={title}
        trackingContext="VIDEO_EVENT_INFO"
      />
    ),
    isAhead && SupportedFeatures.static.enableAddToCalendar && (
      <AddToCalendarButton calendarEvent={calendarEvent} isLive={live} key="calendar" />
    ),
  ].filter((action): action is ReactElement => !!action);
}

function Actions({ maxWidth, ...props }: VideoEventInfoProps & { maxWidth: number }) {
  // Realm features and device capabilities aren't props, so the compiler would freeze the first
  // result.
  'use no memo';
  const [hiddenLabels, setHiddenLabels] = useState(0);
  const actions = useActions(props, hiddenLabels);
  if (!actions.length) return null;
  return (
    <ScrollView
      contentContainerStyle={styles.actions}
      horizontal
      onContentSizeChange={width => {
        // The last button keeps its label, and may lose the padding after it.
        if (width > maxWidth + Style.PADDING)
          setHiddenLabels(count => Math.min(count + 1, actions.length - 1));
      }}
      scrollEnabled={actions.length > 1}
      showsHorizontalScrollIndicator={false}
    >
      {actions}
    </ScrollView>
  );
}

/** The video's title, description and actions. */
export function VideoEventInfo(props: VideoEventInfoProps) {
  const { content, isFetching, isTrailer, videoDescription, videoTitle } = props;
  const fonts = useRealm()?.theme.fonts;
  // Not the panel's own width, which grows with the player while the mini player expands.
  const { width } = useWindowDimensions();
  const language = useSelector(LanguageSelectors.getLanguagePrefix);
  const lineHeight = Style.FONT_SIZE * getLineHeightMultiplierByLanguage(language, LINE_HEIGHT);
  return (
    <View>
      <QORText role="heading" style={[styles.title, { fontFamily: fonts?.primaryName }]}>
        {videoTitle}
      </QORText>
      {!!videoDescription && (
        <View key={`description-${content.id}`} style={styles.description}>
          <TextToggle
            // Remounts when a channel's programme changes: the collapsed state belongs to one text.
            key={videoDescription}
            numberOfLines={DESCRIPTION_LINES}
            style={{ ...textStyles.description, fontFamily: fonts?.secondaryName, lineHeight }}
          >
            {videoDescription}
          </TextToggle>
        </View>
      )}
      {/* A link names the video by its id alone. */}
      {!isTrailer && (videoTitle || !isFetching) && (
        <Actions key={`buttons-${content.id}-${width}`} maxWidth={width} {...props} />
      )}
    </View>
  );
}

const textStyles = {
  description: { color: Style.MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE },
} as const;

const styles = StyleSheet.create({
  title: {
    marginBottom: Style.GUTTER_X_SMALL,
    paddingHorizontal: Style.PADDING,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
  },
  description: { marginBottom: Style.GUTTER_X_SMALL, paddingHorizontal: Style.PADDING },
  icon: { padding: 0 },
  actions: {
    gap: 8,
    paddingHorizontal: Style.PADDING,
    paddingVertical: Style.GUTTER_SMALL,
  },
});
