import type { ImageStyle, StyleProp } from 'react-native';
import { useSelector } from 'react-redux';
import { AnimatedImage } from '#/components/images/AnimatedImage';
import type { NavigationMenuItem } from '#/flows/menu/types';
import type { TopBarPosition } from '#/navigation/navigationBar';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { isGuest } from '#/session/isGuest';
import { handleMenuItemPress } from '../menu/handleMenuItemPress';
import { BarPressable, TOUCH_SIZE } from './BarPressable';
import { NavbarIconContainer } from './NavbarIconContainer';

interface NavbarCustomButtonProps extends TopBarPosition {
  parentComponentId: string;
  button: NavigationMenuItem;
  /** Defaults to the item's side menu action. */
  onPress?: () => void;
  size?: number;
  style?: StyleProp<ImageStyle>;
}

/** Renders a realm menu item as a button; the profile item shows the current avatar. */
export function NavbarCustomButton({
  parentComponentId,
  button,
  isFirst,
  isLeftSide,
  onPress,
  size = 24,
  style,
}: NavbarCustomButtonProps) {
  const avatar = useSelector(UserProfileSelector.getCurrentUserProfile)?.avatar;
  const showsAvatar =
    button.data.view === 'PROFILE' &&
    SupportedFeatures.dynamic.enableUserProfiles &&
    Boolean(avatar) &&
    !isGuest();
  const { data, title, type } = button;

  return (
    <NavbarIconContainer
      isFirst={isFirst}
      isLeftSide={isLeftSide}
      inset={Math.max((TOUCH_SIZE - size) / 2, 0)}
    >
      <BarPressable
        accessibilityLabel={title}
        onPress={
          onPress ?? (() => handleMenuItemPress({ ...data, title, type }, parentComponentId))
        }
      >
        <AnimatedImage
          height={2 * size}
          resizeMode="contain"
          source={{ uri: showsAvatar ? avatar : button.style?.iconUrl }}
          style={[{ width: size, height: size }, showsAvatar && { borderRadius: size / 2 }, style]}
        />
      </BarPressable>
    </NavbarIconContainer>
  );
}
