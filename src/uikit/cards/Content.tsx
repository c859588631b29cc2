import { View, type ViewProps } from 'react-native';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';

interface ContentProps extends ViewProps {
  isHorizontal?: boolean;
  autoWidth?: boolean;
}

const getStyles = createThemedStyles((theme, isHorizontal: boolean, autoWidth: boolean) => ({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    marginVertical: theme.gap / 2,
    ...(isHorizontal && { width: '60%', flexShrink: 1, flexGrow: autoWidth ? 1 : 0 }),
  },
}));

/** The text area of a card. */
export function Content({
  isHorizontal = false,
  autoWidth = false,
  style,
  ...viewProps
}: ContentProps) {
  const styles = getStyles(useTheme(), isHorizontal, autoWidth);
  return <View {...viewProps} style={[styles.box, style]} />;
}
