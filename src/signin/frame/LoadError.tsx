import { NoResults } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';

/** Shown in place of a form whose data failed to load. */
export function LoadError({ onRetry }: { onRetry(): void }) {
  return (
    <NoResults
      action={onRetry}
      isFullScreen={false}
      showDownloads={false}
      showOffline={false}
      style={{ flexGrow: 0, marginBottom: 0 }}
      title={LABELS.sorrySomethingWentWrong}
    />
  );
}
