import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { TestIDs } from '#/base/TestIDs';
import { Logo } from '#/components/images/Logo';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { navigation } from '#/platform/navigation';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { Landing } from '#/signin/frame/Landing';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { leaveProviderPrompt } from './leaveProviderPrompt';
import { adobeProviderPromptOptions } from './screenOptions';
import { useTopBarButtons } from './useTopBarButtons';

function showProviderList(): void {
  const screen = {
    name: Screens.ADOBE_PROVIDER_SELECT,
    passProps: { navigationType: 'root' },
    options: { animations: { setRoot: { waitForRender: true } } },
  };
  navigation
    .setRoot({ stack: { children: [screen] } })
    .catch(payload => LoggerService.logError({ message: 'AdobeProviderPrompt', payload }));
}

/** Invites a user who has just signed in to sign in with a TV provider as well. */
export function AdobeProviderPrompt({ componentId }: { componentId: string }) {
  const fonts = useRealm()?.theme.fonts;
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  useTopBarButtons(componentId, { close: leaveProviderPrompt });
  useBackPress(leaveProviderPrompt);
  return (
    <Landing>
      <View
        style={[
          styles.column,
          {
            paddingTop: height / 5 - Style.NAVI_BAR_HEIGHT,
            paddingBottom: bottom + Style.GUTTER,
          },
        ]}
        testID={TestIDs.ADOBE_PROVIDER_PROMPT_SCREEN}
      >
        <Logo style={styles.logo} />
        <View>
          <QORText
            allowTextTransform
            role="heading"
            style={[styles.title, { fontFamily: fonts?.primaryName }]}
            testID={TestIDs.WELCOME_SCREEN_TEXT}
          >
            {getLabel(LABELS.signInWithTVProviderTitle)}
          </QORText>
          <QORText style={[styles.description, { fontFamily: fonts?.secondaryName }]}>
            {getLabel(LABELS.signInWithTVProviderDescription)}
          </QORText>
          <AuthenticationButton
            onPress={showProviderList}
            testID={TestIDs.SELECT_PROVIDER_BUTTON}
            text={getLabel(LABELS.signInWithTVProviderCTA)}
          />
          <AuthenticationButton
            onPress={leaveProviderPrompt}
            testID={TestIDs.SKIP_PROVIDER_BUTTON}
            text={getLabel(LABELS.skipProviderSelection)}
            type={ButtonType.COLOR_MANAGEMENT_SECONDARY}
          />
        </View>
      </View>
    </Landing>
  );
}
AdobeProviderPrompt.options = adobeProviderPromptOptions;

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 550,
    paddingHorizontal: Style.PADDING,
  },
  logo: { height: 3 * Style.FONT_SIZE_TITLE, marginBottom: Style.GUTTER },
  title: {
    marginBottom: Style.GUTTER_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: 1.4 * Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  description: {
    marginBottom: Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.5 * Style.FONT_SIZE,
    opacity: 0.7,
    textAlign: 'center',
  },
});
