import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { getRegisterDestination, navigateInAuthFlow } from '#/session/navigation';
import { getPrimaryAuthProvider } from '#/session/providers/getProviders';
import { getValidProviders } from '#/session/providers/getValidProviders';
import type { AuthenticationProvider } from '#/session/types';
import { canCancelAuthenticationFlow } from '#/signin/canCancelAuthenticationFlow';
import { useFlowNavigation } from '#/signin/form/useFlowNavigation';
import { AuthenticationContainer } from '#/signin/frame/AuthenticationContainer';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import { ProviderOptions } from '#/signin/options/ProviderOptions';
import { Style } from '#/theme/Style';

interface AuthOptionsProps {
  componentId: string;
  /** The provider that sign-up uses. */
  provider?: AuthenticationProvider;
  providers?: AuthenticationProvider[];
  isSignInToWatch?: boolean;
}

/** One button per way of signing in, and the sign-up button. */
export function AuthOptions({
  componentId,
  provider = getPrimaryAuthProvider(),
  providers = getValidProviders(),
  isSignInToWatch,
}: AuthOptionsProps) {
  // Feature flags and providers aren't props.
  'use no memo';
  useFlowNavigation({ componentId });
  const hasOptions = providers.some(({ name }) => ProviderOptions[name]);
  const signUp = SupportedFeatures.dynamic.enableRegistration
    ? getRegisterDestination(provider)
    : undefined;
  return (
    <AuthenticationContainer
      componentId={componentId}
      customCTA={
        signUp && {
          text: getLabel(LABELS.signUp),
          testID: TestIDs.SIGN_UP_BUTTON,
          onPress: () =>
            navigateInAuthFlow({
              componentId,
              screen: signUp.screen,
              passProps: { flowId: signUp.flowId, isSignInToWatch, provider },
            }),
        }
      }
      dividerText={getLabel(LABELS.orCreateAccount)}
      headerDescription={getLabel(
        hasOptions ? LABELS.welcomeDescription : 'firebaseOperationNotAllowed',
      )}
      headerTitle={getLabel(LABELS.welcome)}
      showCancel={canCancelAuthenticationFlow()}
      showCTA
      showDivider={signUp !== undefined}
      testID={TestIDs.AUTH_OPTIONS_SCREEN}
    >
      <AuthenticationContentContainer>
        <View style={styles.options}>
          {providers.map((option, index) => {
            const Option = ProviderOptions[option.name];
            // biome-ignore lint/suspicious/noArrayIndexKey: a realm may list two clients of one provider.
            return Option && <Option componentId={componentId} key={index} provider={option} />;
          })}
        </View>
      </AuthenticationContentContainer>
    </AuthenticationContainer>
  );
}

const styles = StyleSheet.create({
  options: { gap: Style.GUTTER_SMALL, marginBottom: Style.GUTTER_X_SMALL },
});
