import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { isTablet } from '#/base/deviceType';
import { isRefused } from '#/base/logging/errors';
import { store } from '#/base/store';
import { Button } from '#/components/Button';
import { Loader } from '#/components/Loader';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateToPreferencesOverlay } from '#/navigation/overlays';
import { useAnnouncement } from '#/platform/announcement';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { VideoScreenState } from './screenState';

function openPreferences(): void {
  navigateToPreferencesOverlay(UserProfileSelector.getCurrentUserProfile(store.getState()));
}

function Explanation({ title, description }: { title: string; description: string }) {
  const fonts = useRealm()?.theme.fonts;
  useAnnouncement(`${title}. ${description}`);
  return (
    <>
      <QORText style={[styles.title, { fontFamily: fonts?.primaryName }]}>{title}</QORText>
      <QORText style={[styles.description, { fontFamily: fonts?.secondaryName }]}>
        {description}
      </QORText>
    </>
  );
}

function Notice({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  useAnnouncement(text);
  return <QORText style={[styles.notice, { fontFamily }, style]}>{text}</QORText>;
}

interface StateMessageProps {
  state: VideoScreenState;
  /** Why the session failed: a `VideoError`, or what a request threw. */
  error?: unknown;
  onRetry: () => void;
}

function getErrorText(error: unknown): string {
  const isUnavailable = error === undefined || typeof error === 'number' || isRefused(error);
  return getLabel(isUnavailable ? LABELS.contentNotAvailable : LABELS.errorLoadingVideo);
}

function getContent({ error, state, onRetry }: StateMessageProps) {
  switch (state) {
    case VideoScreenState.OFFLINE:
      return (
        <Explanation
          description={getLabel(LABELS.contentUnavailableOffline)}
          title={getLabel(LABELS.offline)}
        />
      );
    case VideoScreenState.WIFI_PLAYBACK_ONLY:
      return (
        <>
          <Explanation
            description={getLabel(LABELS.updatePreferences)}
            title={getLabel(LABELS.notConnectedToWifi)}
          />
          <Button
            onPress={openPreferences}
            style={styles.button}
            text={getLabel(LABELS.goToPreferences)}
            textStyle={isTablet && styles.buttonText}
            type={ButtonType.PRIMARY}
          />
        </>
      );
    case VideoScreenState.LIVE_ENDED:
      return <Notice text={getLabel(LABELS.thisEventHasEnded)} />;
    case VideoScreenState.ERROR:
      return (
        <>
          <Notice text={getErrorText(error)} />
          <Button
            onPress={onRetry}
            style={styles.button}
            text={getLabel(LABELS.retryButton)}
            textStyle={isTablet && styles.buttonText}
            type={ButtonType.SECONDARY}
          />
        </>
      );
    default:
      return <Notice text={getLabel(LABELS.contentNotAvailable)} />;
  }
}

/** Explains why the video isn't playing and what the user can do. */
export function StateMessage(props: StateMessageProps) {
  if (props.state === VideoScreenState.LOADING) return <Loader />;
  return (
    <View role="status" style={styles.message}>
      {getContent(props)}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { width: '100%', alignItems: 'center', paddingHorizontal: Style.CONTENT_PADDING },
  notice: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, textAlign: 'center' },
  title: {
    color: Style.WHITE_COLOR,
    fontSize: isTablet ? Style.FONT_SIZE_BIGGER : Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  description: {
    marginTop: Style.GUTTER_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: isTablet ? Style.FONT_SIZE_BIG : Style.FONT_SIZE,
    textAlign: 'center',
  },
  button: {
    marginTop: Style.GUTTER,
    marginBottom: 0,
    ...(isTablet && { height: 3 * Style.FONT_SIZE_TITLE }),
  },
  buttonText: { fontSize: Style.FONT_SIZE_TITLE },
});
