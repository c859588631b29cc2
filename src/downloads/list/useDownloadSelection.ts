import { useEffect, useEffectEvent, useState } from 'react';
import { TestIDs } from '#/base/TestIDs';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { showToast } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { haptics } from '#/platform/haptics';
import type { TopBarButton } from '#/platform/navigation/types';
import { DownloadManager } from '../DownloadManager';
import { showConfirmBulkDeleteDownloadAlert } from '../deleteDownload';
import type { DownloadListEntry, GroupedDownloads } from '../types';
import { mapContentListToSelectedItems, mapSelectedItemsToIds, type Selection } from './selection';

interface DownloadSelectionOptions {
  /** The screen whose top bar gets the Edit button; undefined for an embedded list. */
  componentId?: string;
  /** The entries that can be selected. */
  contentList: DownloadListEntry[];
  organisedData: GroupedDownloads;
}

export type DownloadSelection = ReturnType<typeof useDownloadSelection>;

const TOP_BAR_DELAY = 200;
const NOTHING: Selection = new Map();

function getEditButton(isSelectionMode: boolean, onPress: () => void): TopBarButton {
  const look = isSelectionMode
    ? { icon: 'Close', height: 20, accessibilityLabel: getLabel(LABELS.close) }
    : { icon: 'EditList', height: 28, accessibilityLabel: getLabel(LABELS.edit) };
  const testID = TestIDs.DOWNLOADS_EDIT_BUTTON;
  return {
    id: Screens.NAVBAR_ICON_BUTTON,
    component: {
      name: Screens.NAVBAR_ICON_BUTTON,
      accessible: true,
      passProps: { ...look, width: 28, isFirst: true, onPress, testID },
    },
  };
}

const filterSelection = (selection: Selection, keep: (key: string) => boolean): Selection =>
  new Map([...selection].filter(([key]) => keep(key)));

/** Selection mode and bulk deletion for one list of downloads. */
export function useDownloadSelection({
  componentId,
  contentList,
  organisedData,
}: DownloadSelectionOptions) {
  const [isSelectionMode, setSelectionMode] = useState(false);
  const [isDeleting, setDeleting] = useState(false);
  const [selectedItems, setSelectedItems] = useState(NOTHING);
  const allItems = mapContentListToSelectedItems(contentList);
  const isEmpty = allItems.size === 0;
  const allItemsSelected = !isEmpty && selectedItems.size === allItems.size;

  // Entries that are gone leave the selection; after a bulk deletion, that leaves the failed ones.
  if ([...selectedItems.keys()].some(key => !allItems.has(key))) {
    setSelectedItems(filterSelection(selectedItems, key => allItems.has(key)));
  }
  // An empty list has no Close button.
  if (isEmpty && isSelectionMode) setSelectionMode(false);

  const toggleSelectionMode = () => {
    haptics.selection();
    setSelectedItems(NOTHING);
    setSelectionMode(isOn => !isOn);
  };

  const toggleSelectAll = () => {
    haptics.selection();
    setSelectedItems(allItemsSelected ? NOTHING : allItems);
  };

  const updateTopBar = useEffectEvent((id: string, isSelecting: boolean, hasButton: boolean) => {
    const rightButtons = hasButton ? [getEditButton(isSelecting, toggleSelectionMode)] : [];
    NavigationWrapper.mergeOptions(id, { topBar: { rightButtons } });
  });
  useEffect(() => {
    if (!componentId || isDeleting) return undefined;
    const update = () => updateTopBar(componentId, isSelectionMode, !isEmpty);
    const timer = setTimeout(update, TOP_BAR_DELAY);
    return () => clearTimeout(timer);
  }, [componentId, isDeleting, isEmpty, isSelectionMode]);

  const deleteSelected = async () => {
    setDeleting(true);
    const ids = mapSelectedItemsToIds(selectedItems, organisedData);
    const failed = await DownloadManager.deleteMany(ids);
    setDeleting(false);
    haptics.notification(failed.length ? 'error' : 'success');
    if (failed.length) {
      const { downloadDeleteFailedMessage: all, downloadDeletePartialFailMessage: some } = LABELS;
      showToast({ message: getLabel(failed.length === ids.length ? all : some) });
      return;
    }
    showToast({ message: getLabel(LABELS.downloadDeleteSuccessMessage) });
    setSelectedItems(NOTHING);
    setSelectionMode(false);
  };

  return {
    allItemsSelected,
    handleDeleteSelectedDownloadsWithConfirmation: () =>
      showConfirmBulkDeleteDownloadAlert(() => void deleteSelected()),
    isDeleting,
    isSelectionMode,
    selectedItems,
    setSelectedItems,
    toggleSelectAll,
    toggleSelectionMode,
  };
}
