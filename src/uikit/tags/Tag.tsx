import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOneOf } from '../elements/guards';
import { TagType } from '../elements/vocabulary';
import { useTheme } from '../theme/ThemeProvider';

export interface TagProps {
  /** Any other value gives a tag without a fill. */
  type?: TagType | (string & {}) | false | null;
  color?: string;
  outlineColor?: string;
  /** Has no visible effect: `text` is an element with a font size of its own. */
  fontSizeMultiplier?: number;
  icon?: ReactNode;
  text?: ReactNode;
  testID?: string;
}

const isFilled = isOneOf(...Object.values(TagType));

/** A small box with an icon and a short text. */
export function Tag({ type = TagType.DEFAULT, color, outlineColor, icon, text, testID }: TagProps) {
  const { colors } = useTheme();
  return (
    <View
      style={[
        styles.tag,
        isFilled(type) && { backgroundColor: color || colors.primary, borderRadius: 3 },
        type === TagType.OUTLINE && {
          borderWidth: 1,
          borderColor: outlineColor || colors.secondary,
        },
      ]}
      testID={testID}
    >
      {icon}
      {text}
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 7,
    borderRadius: 1,
    backgroundColor: 'transparent',
  },
});
