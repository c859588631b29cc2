import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Loader } from '#/components/Loader';
import { getLabel } from '#/labels/getLabel';
import { type OptionProps, PROVIDER_OPTIONS_HEIGHT, ProviderOption } from './ProviderOption';
import { runSocialSignIn, type SocialSignIn } from './socialSignIns';

export function SocialProviderOption({
  componentId,
  provider,
  social,
}: OptionProps & { social: SocialSignIn }) {
  const [isBusy, setBusy] = useState(false);
  useEffect(() => {
    social.configure?.(provider);
  }, [social, provider]);

  if (isBusy) {
    return (
      <View style={{ height: PROVIDER_OPTIONS_HEIGHT }}>
        <Loader isImmediate />
      </View>
    );
  }
  const signIn = async () => {
    setBusy(true);
    await runSocialSignIn(social, componentId, provider);
    setBusy(false);
  };
  return <ProviderOption icon={social.icon} onPress={signIn} text={getLabel(social.label)} />;
}
