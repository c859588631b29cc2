import { type ReactNode, useState } from 'react';
import { TextInput, View } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { Search as SearchIcon } from '../icons/artwork/Search';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Direction } from '../theme/vocabulary';

interface SearchProps {
  placeholder?: string;
  /** The initial text. Becoming empty clears the field; other changes keep what was typed. */
  defaultValue?: string;
  onChange?: (text: string) => void;
  buttonList?: ReactNode;
}

const getStyles = createThemedStyles(theme => ({
  row: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Colors.GREY,
  },
  icon: { paddingHorizontal: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    color: Colors.GREY,
    fontFamily: theme.fonts.secondaryName,
    fontSize: theme.paragraphFontSize,
    textAlign: theme.direction === Direction.RTL ? 'right' : 'left',
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  buttons: { flexDirection: 'row', alignItems: 'center' },
}));

/** A search field that reports every change of its text. */
export function Search({ placeholder, defaultValue = '', onChange, buttonList }: SearchProps) {
  const styles = getStyles(useTheme());
  const [text, setText] = useState(defaultValue);
  const [lastDefault, setLastDefault] = useState(defaultValue);
  if (defaultValue !== lastDefault) {
    setLastDefault(defaultValue);
    if (!defaultValue) setText('');
  }
  const onChangeText = (newText: string) => {
    setText(newText);
    onChange?.(newText);
  };
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <SearchIcon fill={Colors.WHITE} height={18} width={18} />
      </View>
      <TextInput
        accessibilityLabel={placeholder}
        autoCorrect={false}
        autoFocus
        enterKeyHint="search"
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={Colors.GREY}
        style={styles.input}
        value={text}
      />
      <View style={styles.buttons}>{buttonList}</View>
    </View>
  );
}
