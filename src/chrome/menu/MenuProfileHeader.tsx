import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { MenuItemType } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigate } from '#/navigation/navigate';
import { Screens } from '#/navigation/Screens';
import { getLinkProps } from '#/platform/form';
import { Avatar } from '#/profiles/avatar/Avatar';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { trackSidebarMenuClick } from './trackSidebarMenuClick';

const AVATAR_SIZE = 60;

/** Shows the current profile and links to the profile list. */
export function MenuProfileHeader({ getTarget }: { getTarget: () => string }) {
  const profile = useSelector(UserProfileSelector.getCurrentUserProfile);
  const fonts = useRealm()?.theme.fonts;
  const title = getLabel(LABELS.profiles);
  const current = getLabel(LABELS.thisIsYourCurrentProfile);

  function openProfiles() {
    navigate({ componentId: getTarget(), screen: Screens.USER_PROFILE_LIST });
    trackSidebarMenuClick({ itemName: 'profiles', type: MenuItemType.MENU_HEADER });
  }

  return (
    <Pressable
      {...getLinkProps(openProfiles)}
      accessibilityLabel={`${title}, ${current} ${profile?.displayName ?? ''}`}
      style={({ pressed }) => [styles.header, pressed && styles.pressed]}
    >
      <Avatar avatar={profile?.avatar} size={AVATAR_SIZE} />
      <View style={styles.texts}>
        <QORText numberOfLines={1} style={[styles.name, { fontFamily: fonts?.primaryName }]}>
          {profile?.displayName}
        </QORText>
        <QORText style={[styles.link, { fontFamily: fonts?.secondaryName }]}>{title}</QORText>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    padding: Style.GUTTER,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: Style.GUTTER_XX_SMALL },
  name: { color: Style.WHITE_COLOR, fontSize: 1.3 * Style.FONT_SIZE },
  link: {
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    textDecorationLine: 'underline',
  },
});
