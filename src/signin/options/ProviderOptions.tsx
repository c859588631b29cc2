import type { ComponentType } from 'react';
import { TestIDs } from '#/base/TestIDs';
import { FixedRatioImage } from '#/components/images/FixedRatioImage';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { capitalizeFirstLetters } from '#/lib/capitalize';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { AuthenticationProviderNames as Names } from '#/realm/vocabulary';
import { navigateInAuthFlow } from '#/session/navigation';
import { getTransformedFirebaseProviders } from '#/session/providers/getValidProviders';
import { LocalFirebaseProviderOptions } from '#/session/providers/providerOptions';
import { FlowId } from '#/session/vocabulary';
import { type OptionProps, PROVIDER_OPTIONS_HEIGHT, ProviderOption } from './ProviderOption';
import { SocialProviderOption } from './SocialProviderOption';
import { SOCIAL_SIGN_INS } from './socialSignIns';

const LOGO_HEIGHT = 0.6 * PROVIDER_OPTIONS_HEIGHT;

function EmailProviderOption({ componentId, provider, flowId }: OptionProps & { flowId?: FlowId }) {
  return (
    <ProviderOption
      icon="Email"
      onPress={() =>
        navigate({ componentId, screen: Screens.LOGIN, passProps: { provider, flowId } })
      }
      testID={TestIDs.LOGIN_OPTION_EMAIL}
      text={getLabel(LABELS.continueWithEmail)}
    />
  );
}

function KeltoProviderOption({ componentId, provider }: OptionProps) {
  const passProps = { provider, flowId: FlowId.KELTO_ID_LOGIN };
  return (
    <ProviderOption
      onPress={() => navigateInAuthFlow({ componentId, screen: Screens.LOGIN, passProps })}
      testID={TestIDs.LOGIN_OPTION_KELTO}
      text={getLabel(LABELS.continueWithKelto)}
    />
  );
}

function FirebaseGroup({ componentId, provider }: OptionProps) {
  const open = () => {
    const passProps = { provider, providers: getTransformedFirebaseProviders(provider) };
    navigateInAuthFlow({ componentId, screen: Screens.AUTH_OPTIONS, passProps });
  };
  return <ProviderOption onPress={open} text={getLabel(LABELS.continueWithFirebase)} />;
}

/** Opens the provider's web page: `screen` names a sign-in that has no component. */
function WebProviderOption({
  componentId,
  provider,
  screen,
  text,
}: OptionProps & { screen: string; text: string }) {
  const { logoUri } = provider;
  return (
    <ProviderOption
      icon={
        logoUri ? (
          <FixedRatioImage accessible={false} maxHeight={LOGO_HEIGHT} source={{ uri: logoUri }} />
        ) : undefined
      }
      onPress={() =>
        navigateInAuthFlow({ componentId, screen, type: 'modal', passProps: { provider } })
      }
      text={text}
    />
  );
}

/** The realm's label table should have a text for each client; one is composed if it doesn't. */
function getClientLabel(clientName = ''): string {
  const name = capitalizeFirstLetters(clientName);
  const key = `${LABELS.continueWith}${name}`;
  return hasLabel(key) ? getLabel(key) : `${getLabel(LABELS.continueWith)} ${name}`;
}

/** The sign-in option for each provider name. A provider without an entry has no button. */
export const ProviderOptions: Partial<Record<string, ComponentType<OptionProps>>> = {
  [Names.ID]: EmailProviderOption,
  [Names.KELTO]: KeltoProviderOption,
  [Names.FIREBASE]: FirebaseGroup,
  [LocalFirebaseProviderOptions.FIREBASE_ID]: props => (
    <EmailProviderOption {...props} flowId={FlowId.FIREBASE_ID_LOGIN} />
  ),
  [Names.GIGYA]: props => (
    <WebProviderOption
      {...props}
      screen={Screens.LOGIN_GIGYA}
      text={getLabel(LABELS.continueWithGigya)}
    />
  ),
  [Names.GENERIC_OAUTH]: props => (
    <WebProviderOption
      {...props}
      screen={Screens.LOGIN_GENERIC_OAUTH}
      text={getClientLabel(props.provider.clientName)}
    />
  ),
  [Names.OPEN_ID]: props => (
    <WebProviderOption
      {...props}
      screen={Screens.LOGIN_OPEN_ID}
      text={getClientLabel(props.provider.openIdClientName)}
    />
  ),
  ...Object.fromEntries(
    Object.entries(SOCIAL_SIGN_INS).map(([name, social]) => [
      name,
      (props: OptionProps) => <SocialProviderOption {...props} social={social} />,
    ]),
  ),
};
