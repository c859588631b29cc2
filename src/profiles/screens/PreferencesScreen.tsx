import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ErrorState } from '#/components/ErrorState';
import { Icon } from '#/components/images/Icon';
import { Loader } from '#/components/Loader';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import type { NavigateType } from '#/navigation/navigate';
import { dismissOverlay } from '#/navigation/overlays';
import { useOverlayTransition } from '#/navigation/useOverlayTransition';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { UserProfilePreferencesContent } from '#/profiles/editor/UserProfilePreferencesContent';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import type { UserProfile } from '#/profiles/userProfile/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { PreferencesContent } from './PreferencesContent';

interface PreferencesScreenProps {
  componentId: string;
  navigationType?: NavigateType | 'root';
  /** The profile to edit; defaults to the current one. */
  profile?: Partial<UserProfile>;
  defaultToCurrentUserProfile?: boolean;
  isCreateProfile?: boolean;
  isInitProfile?: boolean;
  /** False hides the gradient under the top bar. */
  topbarGradient?: boolean;
}

const SLIDE_HEIGHT = 800;
const SLIDE_DURATION = 250;
const ICON_SIZE = 20;

/** Slides up over the screen, with its own header and close button. */
function SlidingOverlay({ componentId, children }: { componentId: string; children: ReactNode }) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  const { top } = useSafeAreaInsets();
  const { progress, leave } = useOverlayTransition(SLIDE_DURATION);
  const close = () => leave(() => dismissOverlay(componentId));
  useBackPress(close);
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * SLIDE_HEIGHT }],
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, slide]}>
      <View style={[styles.header, { top }]}>
        <Touchable
          accessibilityLabel={getLabel(LABELS.close)}
          hitSlop={Style.hitSlop()}
          onPress={close}
          style={styles.close}
          testID={TestIDs.CLOSE}
        >
          <Icon height={ICON_SIZE} icon="Close" width={ICON_SIZE} />
        </Touchable>
        <QORText numberOfLines={1} role="heading" style={[styles.title, { fontFamily }]}>
          {getLabel(LABELS.editProfile)}
        </QORText>
      </View>
      {children}
    </Animated.View>
  );
}

/** The set-up is the root and has no other way out, so it needs the profile that failed to load. */
function MissingProfile() {
  const { isFetching } = useSelector(UserProfileSelector.getState);
  const retry = () => dispatch(UserProfileActions.fetchProfileListRequest());
  return isFetching ? <Loader /> : <ErrorState onRetry={retry} showDownloads={false} />;
}

/** The profile editor if there is a profile to edit, otherwise the app's preferences. */
function Content({ defaultToCurrentUserProfile, profile, ...props }: PreferencesScreenProps) {
  // Feature flags aren't props.
  'use no memo';
  const current = useSelector(UserProfileSelector.getCurrentUserProfile);
  const isGuest = useSelector(AuthenticationSelectors.getIsGuest);
  const isChild = useSelector(AuthenticationSelectors.getIsChildUser);
  if (isGuest || !SupportedFeatures.dynamic.enableUserProfiles) {
    return <PreferencesContent {...props} />;
  }
  // Whatever opened the screen, a child can edit only their own profile.
  if (props.isCreateProfile && !isChild) {
    return <UserProfilePreferencesContent {...props} profile={profile ?? {}} />;
  }
  const edited = isChild || defaultToCurrentUserProfile || !profile?.profileId ? current : profile;
  if (edited) {
    return <UserProfilePreferencesContent {...props} isCreateProfile={false} profile={edited} />;
  }
  return props.isInitProfile ? <MissingProfile /> : <PreferencesContent {...props} />;
}

/** The user's settings, as a regular screen or as an overlay above the player. */
export function PreferencesScreen(props: PreferencesScreenProps) {
  const content = <Content {...props} />;
  if (props.navigationType !== 'overlay') return content;
  return <SlidingOverlay componentId={props.componentId}>{content}</SlidingOverlay>;
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 100,
    minHeight: Style.NAVI_BAR_HEIGHT,
    justifyContent: 'center',
  },
  close: { position: 'absolute', start: Style.NAVI_EDGE_PADDING, zIndex: 1 },
  title: {
    paddingHorizontal: 3 * Style.NAVI_EDGE_PADDING,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
});
