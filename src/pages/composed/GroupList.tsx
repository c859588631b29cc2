import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { Style } from '#/theme/Style';
import type { CMSAction, ElementProps } from '#/uikit/elements/types';
import { getBuiltElements } from './builtElements';
import { useContentView } from './ContentViewContext';
import { usePagingProps } from './usePagingProps';

type GroupListProps = ElementProps<{ groups?: ReactNode; actions?: { next?: CMSAction } }>;

/** A vertical, paged list of elements, such as the days of a schedule. */
export function GroupList({ actions, groups, onAction }: GroupListProps) {
  const { isUpdating } = useContentView();
  const next = actions?.next;
  const paging = usePagingProps(Boolean(next), () => onAction?.(next));
  return (
    <EnhancedFlatList
      {...paging}
      contentContainerStyle={styles.content}
      data={isUpdating ? [] : getBuiltElements(groups)}
      enableRefresh={false}
      isFetching={isUpdating}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item, index }) => (
        <View style={index ? styles.group : styles.first}>{item}</View>
      )}
      windowSize={5}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: Style.CONTENT_PADDING },
  first: { marginTop: Style.GUTTER },
  group: { marginTop: Style.GUTTER_BIG },
});
