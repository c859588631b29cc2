import { StyleSheet } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationProviderNames as Names } from '#/realm/vocabulary';
import { getInitialProviderScreen, navigateInAuthFlow } from '#/session/navigation';
import { useFlowNavigation } from '#/signin/form/useFlowNavigation';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import type { FlowScreenProps } from '#/signin/types';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

const SIGN_UP_PROVIDERS: unknown[] = [Names.ID, Names.OPEN_ID, Names.FIREBASE];

/** The branded landing screen, with one button that leads to sign-up or sign-in. */
export function Welcome({ componentId, provider }: FlowScreenProps) {
  // Feature flags aren't props.
  'use no memo';
  useFlowNavigation({ componentId });
  const fonts = useRealm()?.theme.fonts;
  const offersSignUp =
    SupportedFeatures.dynamic.enableRegistration && SIGN_UP_PROVIDERS.includes(provider?.name);
  const start = () => {
    const { screen, passProps } = getInitialProviderScreen(offersSignUp);
    // A single provider without a screen of its own would lead back here.
    const target = screen === Screens.WELCOME ? Screens.AUTH_OPTIONS : screen;
    navigateInAuthFlow({ componentId, screen: target, passProps, type: 'replace' });
  };
  return (
    <AuthenticationContainer
      componentId={componentId}
      customCTA={{
        text: getLabel(offersSignUp ? LABELS.signUpNow : LABELS.login),
        testID: TestIDs.WELCOME_BUTTON,
        onPress: start,
      }}
      isWelcomeScreen
      showCTA
      showLogo
      testID={TestIDs.WELCOME_SCREEN}
    >
      <AuthenticationContentContainer style={styles.block}>
        <QORText
          allowTextTransform
          role="heading"
          style={[styles.headline, { fontFamily: fonts?.primaryName }]}
          testID={TestIDs.WELCOME_SCREEN_TEXT}
        >
          {getLabel(LABELS.signUpSplashHero)}
        </QORText>
        <QORText style={[styles.subline, { fontFamily: fonts?.secondaryName }]}>
          {getLabel(LABELS.signUpSplashSub)}
        </QORText>
      </AuthenticationContentContainer>
    </AuthenticationContainer>
  );
}

const styles = StyleSheet.create({
  /** On the dark end of the background, where the text is readable over any image. */
  block: { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: Style.GUTTER_BIG },
  headline: {
    marginBottom: Style.GUTTER_SMALL,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_BIGGER,
    textAlign: 'center',
  },
  subline: {
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.5 * Style.FONT_SIZE,
    opacity: 0.7,
    textAlign: 'center',
  },
});
