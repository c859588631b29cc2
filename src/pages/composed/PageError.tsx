import { NoResults } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';
import { useContentView } from './ContentViewContext';

/** Takes the place of a page's list after an update failed. */
export function PageError({ isFullScreen }: { isFullScreen?: boolean }) {
  const { retry } = useContentView();
  return (
    <NoResults action={retry} isFullScreen={isFullScreen} title={LABELS.sorrySomethingWentWrong} />
  );
}
