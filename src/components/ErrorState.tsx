import { LABELS } from '#/labels/LABELS';
import { NoResults, type NoResultsProps } from './NoResults';

interface ErrorStateProps extends Pick<NoResultsProps, 'isFullScreen' | 'style'> {
  onRetry: () => void;
}

/** What a screen shows when it failed to load or to render. */
export function ErrorState({ onRetry, ...props }: ErrorStateProps) {
  return <NoResults {...props} action={onRetry} title={LABELS.sorrySomethingWentWrong} />;
}
