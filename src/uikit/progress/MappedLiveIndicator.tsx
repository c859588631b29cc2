import { isText } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { LiveIndicatorWithDuration } from './LiveIndicatorWithDuration';

const GUARDS = { duration: isText };

/** Renders a page's live indicator element. */
export function MappedLiveIndicator(props: ElementProps<{ duration?: string }>) {
  return <LiveIndicatorWithDuration durationText={pickProps(props, GUARDS).duration} />;
}
