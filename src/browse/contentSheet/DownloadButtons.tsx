import { type Ref, useState } from 'react';
import type { ViewInstance } from 'react-native';
import type { SheetProps } from '#/components/sheets/types';
import {
  deleteDownloadWithRedirect,
  showConfirmDeleteDownloadAlert,
} from '#/downloads/deleteDownload';
import { playDownload } from '#/downloads/playDownload';
import { DownloadStates } from '#/downloads/types';
import { LABELS } from '#/labels/LABELS';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DownloadSpinner } from './DownloadSpinner';
import {
  pauseDownload,
  resumeDownload,
  retryDownload,
  startDownload,
  trackPlayDownload,
} from './downloadActions';
import { SheetButton } from './SheetButton';
import type { SheetDownload } from './types';

const PAUSE = { icon: 'Pause', label: LABELS.downloadPause } as const;
const RESUME = { icon: 'DownloadIcon', label: LABELS.downloadResume } as const;

interface DownloadItemButtonProps extends Pick<SheetProps, 'dismiss'> {
  download: SheetDownload;
  focusRef: Ref<ViewInstance>;
}

/** The primary action when the sheet is opened from the downloads list. */
export function DownloadItemButton({ download, focusRef, dismiss }: DownloadItemButtonProps) {
  const { id, downloadState } = download;
  switch (downloadState) {
    case DownloadStates.ERROR:
      return (
        <SheetButton
          icon="Retry"
          label={LABELS.downloadRetry}
          onPress={() => retryDownload(id)}
          ref={focusRef}
        />
      );
    case DownloadStates.DOWNLOADED: {
      const play = () => {
        trackPlayDownload(id);
        dismiss(() => playDownload(download));
      };
      return <SheetButton icon="Play" label={LABELS.playOffline} onPress={play} ref={focusRef} />;
    }
    case DownloadStates.DOWNLOADING:
      return <SheetButton {...PAUSE} onPress={() => pauseDownload(id)} ref={focusRef} />;
    case DownloadStates.PAUSED:
      return <SheetButton {...RESUME} onPress={() => resumeDownload(id)} ref={focusRef} />;
    default:
      return null;
  }
}

/** Downloads a video; shows a spinner from the press until the download is registered. */
export function DownloadButton({ download }: { download: SheetDownload }) {
  const { id, downloadState } = download;
  const [isRequested, setRequested] = useState(false);
  if (isRequested && downloadState !== DownloadStates.NOT_DOWNLOADED) setRequested(false);

  if (isRequested) return <SheetButton icon={<DownloadSpinner />} label={LABELS.downloading} />;
  switch (downloadState) {
    case DownloadStates.NOT_DOWNLOADED: {
      const start = () => {
        setRequested(true);
        void startDownload(id).then(() => setRequested(false));
      };
      return <SheetButton icon="DownloadIcon" label={LABELS.download} onPress={start} />;
    }
    case DownloadStates.DOWNLOADING:
      return <SheetButton {...PAUSE} onPress={() => pauseDownload(id)} />;
    case DownloadStates.PAUSED:
      return <SheetButton {...RESUME} onPress={() => resumeDownload(id)} />;
    default:
      return null;
  }
}

interface DeleteButtonProps extends Pick<SheetProps, 'dismiss'> {
  download: SheetDownload;
  /** Closes the sheet before deleting, for sheets that are only about the download. */
  closesFirst: boolean;
}

export function DeleteButton({ download, closesFirst, dismiss }: DeleteButtonProps) {
  const { id, downloadState } = download;
  const { enableDownloadToGo } = SupportedFeatures.dynamic;
  if (!enableDownloadToGo || downloadState === DownloadStates.NOT_DOWNLOADED) return null;
  // It reports the result to the user itself.
  const remove = () => void deleteDownloadWithRedirect(id);
  return (
    <SheetButton
      icon="Delete"
      label={LABELS.downloadDelete}
      onPress={() =>
        showConfirmDeleteDownloadAlert(() => (closesFirst ? dismiss(remove) : remove()))
      }
    />
  );
}
