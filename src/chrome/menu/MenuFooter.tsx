import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { LogoutEvents } from '#/analytics/events';
import { DeviceInfo } from '#/base/DeviceInfo';
import { getEnvironment, isProdEnv } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { LabActions } from '#/base/state/lab/actions';
import { LabSelectors } from '#/base/state/lab/selectors';
import { LabStateKey } from '#/base/state/lab/types';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { MenuItemType } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toggleSideMenu } from '#/navigation/navigate';
import { SafeAreaView } from '#/platform/safeArea';
import { textDirection } from '#/platform/textDirection';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { session } from '#/session/session';
import { QORText } from '#/text/QORText';
import { keepLeftToRight } from '#/text/rtlText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { trackSidebarMenuClick } from './trackSidebarMenuClick';

/** Lets the menu close before the sign-in screen opens. */
const SIGN_IN_DELAY = 500;
/** Number of taps on the version that have no effect. */
const IDLE_TAPS = 10;

function getVersionText(): string {
  const { appVersion, buildNumber } = DeviceInfo;
  const environment = isProdEnv() ? '' : ` (${getEnvironment()})`;
  const text = `${appVersion} (${buildNumber.slice(-3)})${environment}`;
  return textDirection.isRTL ? keepLeftToRight(text) : text;
}

/** The app version; tapping it repeatedly enables labs for testers. */
function Version() {
  const taps = useRef(0);
  const { enableLabs } = useSelector(LabSelectors.getState);
  const fontFamily = useRealm()?.theme.fonts.secondaryName;

  function countTap() {
    if (enableLabs) return;
    taps.current += 1;
    if (taps.current > IDLE_TAPS) {
      dispatch(LabActions.update({ key: LabStateKey.ENABLE_LABS, value: true }));
    }
  }

  return (
    <Pressable accessible={false} onPress={countTap} style={styles.version} tabIndex={-1}>
      <QORText style={[styles.versionText, { fontFamily }]}>{getVersionText()}</QORText>
    </Pressable>
  );
}

function SessionButton({ isGuest, getTarget }: { isGuest: boolean; getTarget: () => string }) {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const key = isGuest ? 'login' : 'logOut';

  function changeSession() {
    toggleSideMenu(false);
    if (isGuest) {
      setTimeout(() => navigateToInitialAuthScreen({ componentId: getTarget() }), SIGN_IN_DELAY);
    } else {
      session
        .logout(LogoutEvents.USER_REQUESTED)
        .catch(error => LoggerService.logError({ message: 'Menu:logout', payload: error }));
    }
    trackSidebarMenuClick({ itemName: key, type: MenuItemType.VIEW });
  }

  return (
    <Pressable
      disabled={isOffline}
      hitSlop={Style.hitSlop(16)}
      onPress={changeSession}
      role="button"
      style={({ pressed }) => [styles.session, (pressed || isOffline) && styles.faded]}
      testID={isGuest ? TestIDs.LOGIN_BUTTON : TestIDs.LOGOUT_BUTTON}
    >
      {!isGuest && <Icon fill="rgba(255, 255, 255, 0.75)" height={16} icon="Logout" width={16} />}
      <QORText style={[styles.sessionText, { fontFamily }]}>{getLabel(LABELS[key])}</QORText>
    </Pressable>
  );
}

interface MenuFooterProps {
  isGuest: boolean;
  color: string;
  getTarget: () => string;
}

export function MenuFooter({ isGuest, color, getTarget }: MenuFooterProps) {
  return (
    <SafeAreaView edges={['bottom']} style={[styles.footer, { backgroundColor: color }]}>
      <SessionButton getTarget={getTarget} isGuest={isGuest} />
      <Version />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Style.GUTTER_SMALL,
    paddingHorizontal: Style.GUTTER,
  },
  session: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_XX_SMALL,
  },
  faded: { opacity: 0.5 },
  sessionText: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  version: { minHeight: 44, flexShrink: 1, justifyContent: 'center' },
  versionText: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
});
