import type { ReactNode } from 'react';
import { View } from 'react-native';
import { toElements } from '../elements/builtElements';
import { pickProps } from '../elements/pickProps';
import type { CMSAction, ElementProps } from '../elements/types';
import { variant } from '../styling/variant';
import { useTheme } from '../theme/ThemeProvider';
import { GroupList } from './GroupList';

type GroupListAttributes = ElementProps<{ groups?: ReactNode; actions?: { next?: CMSAction } }>;

/** Renders a page's group list element, and requests more groups at its end. */
export function MappedGroupList(props: GroupListAttributes) {
  const { groups, actions, onAction } = pickProps(props);
  const theme = useTheme();
  const indent = variant(theme, { mobile: theme.gap, tablet: theme.gap, desktop: 0, tv: 0 });
  return (
    <GroupList
      data={toElements(groups)}
      keyExtractor={(group, index) => `${index}_${group.key}`}
      onEndReached={() => actions?.next && onAction?.(actions.next)}
      renderItem={({ item }) => (
        <View style={{ paddingStart: item.props['cards'] ? 0 : indent }}>{item}</View>
      )}
    />
  );
}
