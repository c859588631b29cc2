import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '#/components/AboveKeyboard';
import { ErrorState } from '#/components/ErrorState';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { useLLTheme } from '../engagement/themeStore';
import type { WidgetSummary } from '../engagement/types';
import { COMPONENT_MAPPING } from './COMPONENT_MAPPING';
import type { Timeline } from './useTimeline';

interface LiveLikeTimelineProps {
  programId: string;
  timeline: Timeline;
  onRetry: () => void;
}

const EMPTY = { isFullScreen: false, showDownloads: false };
const FAILED = { ...EMPTY, title: LABELS.sorrySomethingWentWrong };

export function LiveLikeTimeline({ programId, timeline, onRetry }: LiveLikeTimelineProps) {
  const { canFetchMore, fetchMore, hasFailed, hasPageFailed, isLoading, widgets } = timeline;
  const { background } = useLLTheme();

  const renderItem = ({ item: { id, kind } }: { item: WidgetSummary }) => {
    const component = COMPONENT_MAPPING.get(kind);
    return component ? (
      <View style={styles.widgetContainer}>
        {createElement(component, { programId, widgetId: id, widgetKind: kind })}
      </View>
    ) : null;
  };

  return (
    <AboveKeyboard style={{ backgroundColor: background }}>
      <EnhancedFlatList
        automaticallyAdjustKeyboardInsets
        canFetchMore={canFetchMore}
        contentContainerStyle={styles.content}
        data={widgets}
        enableRefresh={false}
        isFetching={isLoading}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ id }) => id}
        ListFooterComponent={hasPageFailed && <ErrorState {...EMPTY} onRetry={fetchMore} />}
        noResults={hasFailed ? FAILED : EMPTY}
        onEndReached={fetchMore}
        onRefresh={onRetry}
        renderItem={renderItem}
      />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  content: { alignSelf: 'center', width: '100%', maxWidth: 640, paddingTop: Style.GUTTER_SMALL },
  widgetContainer: { marginHorizontal: Style.GUTTER, marginBottom: Style.GUTTER_SMALL },
});
