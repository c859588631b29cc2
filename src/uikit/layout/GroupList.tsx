import { type FlatListProps, View } from 'react-native';
import { FlatList } from '#/platform/flatList';
import { useTheme } from '../theme/ThemeProvider';

/** A virtualised list with the theme's gutter above it. */
export function GroupList<Item>({ testID, ...listProps }: FlatListProps<Item>) {
  const { gutter } = useTheme();
  return (
    <View style={{ flexShrink: 1, paddingTop: gutter }} testID={testID}>
      <FlatList {...listProps} />
    </View>
  );
}
