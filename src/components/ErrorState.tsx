import { LABELS } from '#/labels/LABELS';
import { NoResults, type NoResultsProps } from './NoResults';

interface ErrorStateProps extends Omit<NoResultsProps, 'action' | 'actionText'> {
  onRetry: () => void;
}

/** What a screen shows when it failed to load or to render. */
export function ErrorState({ onRetry, ...props }: ErrorStateProps) {
  return <NoResults title={LABELS.sorrySomethingWentWrong} {...props} action={onRetry} />;
}
