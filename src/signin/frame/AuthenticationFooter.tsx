import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationState } from '#/navigation/NavigationState';
import { dismissModal } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { keyboard } from '#/platform/keyboard';
import { getScreenPosition } from '#/platform/navigation/getScreenPosition';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { navigateInAuthFlow } from '#/session/navigation';
import type { AuthenticationProvider } from '#/session/types';
import { getFlowEvents } from '#/signin/flowKinds';
import type { PasswordResetProps } from '#/signin/types';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AuthenticationButton } from './AuthenticationButton';
import { AuthenticationContentContainer } from './AuthenticationContentContainer';
import { useAuthenticationFlow } from './AuthenticationFlowContext';
import { Divider } from './Divider';
import { COUNTERPARTS, getPasswordResetTarget } from './flowLinks';

export interface AuthenticationFooterProps {
  componentId: string;
  /** Used by the links while the flow is still being created. */
  provider?: AuthenticationProvider;
  showDivider?: boolean;
  dividerText?: string;
  showCTA?: boolean;
  customCTA?: {
    text: string;
    onPress(): void;
    isLoading?: boolean;
    isSecondary?: boolean;
    testID?: string;
  };
  showResetPasswordText?: boolean;
  passwordResetProps?: PasswordResetProps;
  showRegisterText?: boolean;
  showLoginText?: boolean;
  showCancel?: boolean;
  /** Called when Cancel is pressed. */
  onClose?: () => void;
}

function FooterLink({
  children,
  ...props
}: {
  children: ReactNode;
  onPress(): void;
  testID: string;
}) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <Touchable {...props} style={styles.link}>
      <QORText style={[styles.text, { fontFamily }]}>{children}</QORText>
    </Touchable>
  );
}

/** The call to action and the links below a sign-in screen's content. */
export function AuthenticationFooter(props: AuthenticationFooterProps) {
  const { componentId, customCTA, dividerText, passwordResetProps, showRegisterText } = props;
  const fonts = useRealm()?.theme.fonts;
  const { flowId } = useAuthenticationFlow();
  const provider =
    useSelector((state: RootState) => AuthenticationSelectors.getFlowProvider(state, flowId)) ??
    props.provider;
  const counterpart = flowId && COUNTERPARTS[flowId];

  const question = `${getLabel(showRegisterText ? LABELS.dontHaveAnAccount : LABELS.alreadyHaveAnAccount)} `;

  const resetPassword = () => {
    if (!flowId) return;
    keyboard.dismiss();
    const passProps = { ...getPasswordResetTarget(flowId, provider), passwordResetProps };
    navigateInAuthFlow({ componentId, screen: Screens.PASSWORD_RESET, passProps });
  };

  const cancel = () => {
    NavigationState.resetAppStartCb();
    AnalyticsManager.track(getFlowEvents(flowId).CANCELED);
    props.onClose?.();
    // In a realm without guests the sign-in screens are the root.
    if (getScreenPosition(componentId).isInModal)
      dismissModal(componentId, { withBackwardsNavigation: true });
    keyboard.dismiss();
  };

  return (
    <AuthenticationContentContainer>
      {props.showDivider && (
        <View style={styles.divider}>
          <Divider>
            {dividerText ? (
              <QORText style={[styles.text, { fontFamily: fonts?.secondaryName }]}>
                {dividerText}
              </QORText>
            ) : null}
          </Divider>
        </View>
      )}
      {props.showCTA && customCTA && (
        <AuthenticationButton
          loading={customCTA.isLoading}
          onPress={customCTA.onPress}
          testID={customCTA.testID}
          text={customCTA.text}
          {...(customCTA.isSecondary && { type: ButtonType.COLOR_MANAGEMENT_SECONDARY })}
        />
      )}
      {props.showResetPasswordText && (
        <FooterLink onPress={resetPassword} testID={TestIDs.NAVIGATE_TO_FORGOT_PASSWORD_SCREEN}>
          {getLabel(LABELS.forgotPassword)}
        </FooterLink>
      )}
      {(showRegisterText || props.showLoginText) && counterpart && (
        <FooterLink
          onPress={() =>
            navigateInAuthFlow({
              componentId,
              screen: counterpart.screen,
              type: 'replace',
              passProps: { flowId: counterpart.flowId, provider },
            })
          }
          testID={
            showRegisterText
              ? TestIDs.NAVIGATE_TO_SIGN_UP_SCREEN
              : TestIDs.NAVIGATE_TO_SIGN_IN_SCREEN
          }
        >
          {question}
          <QORText allowTextTransform style={{ fontFamily: fonts?.secondaryBoldName }}>
            {getLabel(showRegisterText ? LABELS.signUp : LABELS.login)}
          </QORText>
        </FooterLink>
      )}
      {props.showCancel && (
        <FooterLink onPress={cancel} testID={TestIDs.CANCEL_BUTTON}>
          {getLabel(LABELS.cancel)}
        </FooterLink>
      )}
    </AuthenticationContentContainer>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: Style.GUTTER },
  link: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: Style.GUTTER_SMALL,
  },
  text: {
    flexShrink: 1,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
});
