import { useObservable } from '#/lib/useObservable';
import { engagementSession } from './engagementSession';

/** Without a profile everything can be read, but nothing sent. */
export const useEngagementProfile = () =>
  useObservable(engagementSession.state, ({ profile }) => profile);
