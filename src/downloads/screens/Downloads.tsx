import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { DownloadList, type DownloadListProps } from '../list/DownloadList';

function DownloadsPage({
  componentId,
  selectedDownloadGroup,
}: Pick<DownloadListProps, 'componentId' | 'selectedDownloadGroup'>) {
  return (
    <DownloadList
      componentId={componentId}
      isDownloadable
      selectedDownloadGroup={selectedDownloadGroup}
    />
  );
}

/** All downloads, or those of one season. */
export const Downloads = withScreenWrapper(DownloadsPage, {
  testID: TestIDs.DOWNLOADS_SCREEN,
  topbarOpaque: true,
});
