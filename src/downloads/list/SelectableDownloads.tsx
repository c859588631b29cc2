import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isAndroid } from '#/base/deviceType';
import type { RootState } from '#/base/store';
import { SectionListPure } from '#/browse/rows/SectionListPure';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentItem } from '#/content/types';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import { DownloadManager } from '../DownloadManager';
import { DownloadSelectors } from '../selectors';
import type { DownloadGroupHeader, DownloadListEntry } from '../types';
import { DownloadListItem } from './DownloadListItem';
import { DownloadSelectionButtons } from './DownloadSelectionButtons';
import { getEntryKey } from './selection';
import type { DownloadSelection } from './useDownloadSelection';

interface SelectableDownloadsProps {
  componentId: string;
  entries: DownloadListEntry[];
  selection: DownloadSelection;
  isDownloadable?: boolean;
  isFullScreen?: boolean;
  /** Group headers are cards by default. */
  renderHeader?: (header: DownloadGroupHeader) => ReactElement;
}

const getSlice = DownloadSelectors.makeGetState();
const loadDownloads = () => void DownloadManager.getAllDownloads();

const EMPTY: NoResultsProps = {
  icon: 'DownloadIcon',
  title: LABELS.noResultsDownloads,
  description: LABELS.noResultsDownloadsDescription,
  action: undefined,
};
const FAILED: NoResultsProps = {
  icon: 'DownloadIcon',
  title: LABELS.sorrySomethingWentWrong,
  action: loadDownloads,
};

/** The list hands back the entries that it was given. */
const toEntry = (item: ContentItem) => item as DownloadListEntry;
const getKey = (item: ContentItem) => getEntryKey(toEntry(item));

/** Download cards, with the selection buttons below them. */
export function SelectableDownloads({
  componentId,
  entries,
  selection,
  isDownloadable,
  isFullScreen = true,
  renderHeader,
}: SelectableDownloadsProps) {
  const isFetching = useSelector((state: RootState) => getSlice(state).isFetching);
  const hasFailed = useSelector((state: RootState) => getSlice(state).hasFailed);
  const hasRecords = useSelector((state: RootState) => getSlice(state).ids.length > 0);
  const { isSelectionMode, selectedItems, setSelectedItems } = selection;

  const renderItem = ({ item, index }: { item: ContentItem; index: number }) => {
    const entry = toEntry(item);
    if (entry.isGroupHeader && renderHeader) return renderHeader(entry);
    return (
      <DownloadListItem
        componentId={componentId}
        index={index}
        isDownloadable={isDownloadable}
        isSelected={selectedItems.has(getEntryKey(entry))}
        isSelectionMode={isSelectionMode}
        item={entry}
        setSelectedItems={setSelectedItems}
      />
    );
  };

  return (
    <View style={styles.container}>
      <SectionListPure
        buckets={[{ contentList: entries as ContentItem[] }]}
        contentContainerStyle={[styles.content, !isFullScreen && styles.embedded]}
        fetch={hasRecords ? undefined : loadDownloads}
        isFetching={isFetching}
        keyExtractor={getKey}
        noResults={{
          ...(hasFailed ? FAILED : EMPTY),
          isFullScreen,
          showDownloads: false,
          showOffline: false,
        }}
        removeClippedSubviews={!isAndroid}
        renderItem={renderItem}
        shouldSupportMultiRows={false}
      />
      <DownloadSelectionButtons
        allItemsSelected={selection.allItemsSelected}
        isDeleting={selection.isDeleting}
        isSelectionMode={isSelectionMode}
        onDelete={selection.handleDeleteSelectedDownloadsWithConfirmation}
        onToggleSelectAll={selection.toggleSelectAll}
        selectedItems={selectedItems}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  // The cards have their own padding, so that a selected one is highlighted from edge to edge.
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: Style.MAX_TABLET_CONTENT_WIDTH,
    paddingHorizontal: 0,
  },
  embedded: { paddingTop: Style.GUTTER },
});
