import { Observable } from '#/lib/Observable';
import type { EngagementProfile } from './types';

interface EngagementSession {
  /** Rises when the user changes; work that began in an earlier generation must have no effect. */
  generation: number;
  clientId?: string;
  profile?: EngagementProfile;
}

const state = new Observable<EngagementSession>({ generation: 0 });

/** The one client and profile that the whole process acts as. */
export const engagementSession = {
  state,
  end: (): void => state.set({ generation: state.get().generation + 1 }),
};
