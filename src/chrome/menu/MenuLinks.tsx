import { Pressable, StyleSheet, View } from 'react-native';
import type { NavigationMenuItem } from '#/flows/menu/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { getLinkProps } from '#/platform/form';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { generateLegacyMenuItemTestId } from './generateLegacyMenuItemTestId';
import { handleMenuItemPress, type PressedMenuItem } from './handleMenuItemPress';

interface MenuLinkProps {
  item: NavigationMenuItem;
  /** Position in the list; native lists don't announce it themselves. */
  hint: string;
  onPress: () => void;
}

function MenuLink({ item, hint, onPress }: MenuLinkProps) {
  const fonts = useRealm()?.theme.fonts;
  const isFeatured = item.style?.featured === true;
  return (
    <Pressable
      {...getLinkProps(onPress)}
      accessibilityHint={hint}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID={generateLegacyMenuItemTestId(item)}
    >
      <QORText
        allowTextTransform
        style={
          isFeatured
            ? [styles.featured, { fontFamily: fonts?.primaryName }]
            : [styles.ordinary, { fontFamily: fonts?.secondaryName }]
        }
      >
        {item.title}
      </QORText>
    </Pressable>
  );
}

/** Items from older API versions carry their type in `data`. */
const toPressed = ({ title, type, data }: NavigationMenuItem): PressedMenuItem => ({
  ...data,
  title,
  type: typeof data['type'] === 'string' ? data['type'] : type,
});

interface MenuLinksProps {
  items: NavigationMenuItem[];
  getTarget: () => string;
}

/** The side menu's items; featured items are larger. */
export function MenuLinks({ items, getTarget }: MenuLinksProps) {
  const links = items.flatMap((item, index) => (item.title ? [{ item, position: index + 1 }] : []));
  if (!links.length) return null;
  return (
    <View role="list">
      {links.map(({ item, position }) => (
        <View key={position} role="listitem">
          <MenuLink
            hint={getLabel(LABELS.positionOfTotal, { position, total: items.length })}
            item={item}
            onPress={() => handleMenuItemPress(toPressed(item), getTarget())}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Style.GUTTER },
  pressed: { backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  featured: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  ordinary: {
    color: Style.LIGHT_MEDIUM_GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALLER,
    letterSpacing: 0.5,
  },
});
