import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isIos } from '#/base/deviceType';
import { LoggerService } from '#/base/logging/LoggerService';
import { Button } from '#/components/Button';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import { Logo } from '#/components/images/Logo';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { LinearGradient } from '#/platform/gradient';
import { links } from '#/platform/links';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { getStorePage } from '#/platform/storeReview/getStorePage';
import { DependencyManager } from '#/realm/DependencyManager';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { Images } from '#/theme/images/Images';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

function getStore() {
  const { ios, android } = DependencyManager.getRealmData()?.appSettings ?? {};
  return {
    appName: (isIos ? ios : android)?.displayName ?? '',
    platform: isIos ? 'App Store' : 'Play Store',
    url: getStorePage({ appleId: ios?.appleId, googlePackageName: android?.id }) ?? '',
  };
}

/**
 * Forced upgrade: the realm no longer supports this version, so the only way forward is the store.
 */
export function Upgrade() {
  const [{ appName, platform, url }] = useState(getStore);
  const [hasFailed, setFailed] = useState(false);
  const fonts = useRealm()?.theme.fonts;
  const { bottom } = useSafeAreaInsets();

  // There is nothing to go back to.
  useBackPress(() => {});

  function openAppStore() {
    links.open(url).catch(error => {
      LoggerService.logError({ message: 'Upgrade:openAppStore', payload: error });
      setFailed(true);
    });
  }

  return (
    <View style={styles.screen}>
      <AnimatedImage source={Images.landingBg} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={['transparent', Style.BLACK_COLOR]}
        pointerEvents="none"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.content}>
        <Logo style={styles.logo} />
        <QORText role="heading" style={[styles.title, { fontFamily: fonts?.primaryName }]}>
          {getLabel(LABELS.appVersionOutdated, { appName })}
        </QORText>
        <QORText style={[styles.text, { fontFamily: fonts?.secondaryName }]}>
          {getLabel(LABELS.appVersionUpdate, { platform })}
        </QORText>
      </View>
      <View style={[styles.footer, { bottom: bottom + 30 }]}>
        <Button
          onPress={openAppStore}
          style={styles.button}
          text={
            hasFailed ? getLabel(LABELS.anErrorOccured) : getLabel(LABELS.appUpdate, { appName })
          }
          type={ButtonType.PRIMARY}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Style.BLACK_COLOR },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 40,
    paddingBottom: 200,
  },
  logo: { width: 240, height: 4 * Style.FONT_SIZE_TITLE },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_BIG, textAlign: 'center' },
  text: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, textAlign: 'center' },
  footer: { position: 'absolute', start: 40, end: 40, alignItems: 'center' },
  button: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 860,
    marginBottom: 0,
    marginHorizontal: 0,
  },
});
