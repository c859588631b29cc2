import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { MatchStatistics } from './MatchStatistics';
import { type MatchSource, useMatch } from './useMatch';

interface NorvMessagingOverlayProps {
  /** Names the plugin; match statistics are the only one. */
  sender: string;
  type: 'vertical' | 'sidebar';
  passProps: MatchSource;
  /** Given when the player opens it as a side panel of its own. */
  title?: string;
}

/** Fills its area with the statistics of a match. */
export function NorvMessagingOverlay({ type, passProps, title }: NorvMessagingOverlayProps) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const { hasFailed, isLoading, match, retry } = useMatch(passProps);

  const renderContent = () => {
    if (match) return <MatchStatistics isCompact={type === 'sidebar'} match={match} />;
    if (isLoading) return <Loader />;
    if (hasFailed) return <ErrorState isFullScreen={false} onRetry={retry} showDownloads={false} />;
    return <NoResults icon="NoStats" isFullScreen={false} title={LABELS.noResults} />;
  };

  return (
    <View style={styles.container}>
      {!!title && (
        <QORText numberOfLines={2} role="heading" style={[styles.title, { fontFamily }]}>
          {title}
        </QORText>
      )}
      {renderContent()}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  title: {
    paddingTop: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
});
