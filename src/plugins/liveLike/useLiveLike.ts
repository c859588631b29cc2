import { useEffect, useEffectEvent, useState } from 'react';
import { useObservable } from '#/lib/useObservable';
import { engagementSession } from '../engagement/engagementSession';
import type { EngagementProfile } from '../engagement/types';
import { obtainProfile } from './obtainProfile';

interface Outcome {
  clientId: string;
  generation: number;
  profile?: EngagementProfile;
}

/** The user's engagement profile. `loaded` turns true after the first attempt, and stays true. */
export function useLiveLike(
  clientId: string,
  accessToken?: string,
  apiAccessToken?: string,
  displayUsernames = false,
) {
  const generation = useObservable(engagementSession.state, state => state.generation);
  const [firstGeneration] = useState(generation);
  const [outcome, setOutcome] = useState<Outcome>();
  const profile = outcome?.generation === generation ? outcome.profile : undefined;

  const signIn = useEffectEvent(async (clientId: string, accessToken?: string) => {
    // Saving a new profile's token brings it back as a prop.
    if (profile && outcome?.clientId === clientId && profile.access_token === accessToken) return;
    const { generation } = engagementSession.state.get();
    // A purge empties the preferences, so a missing token no longer means that the user has none.
    const obtained =
      !accessToken && generation !== firstGeneration
        ? undefined
        : await obtainProfile({ clientId, accessToken, apiAccessToken, displayUsernames });
    setOutcome({ clientId, generation, profile: obtained });
  });
  useEffect(() => void signIn(clientId, accessToken), [clientId, accessToken]);

  /** Tries again after a failed attempt. */
  const retry = async () => {
    const request = { clientId, accessToken, apiAccessToken, displayUsernames };
    if (!profile) setOutcome({ clientId, generation, profile: await obtainProfile(request) });
  };

  return { profile, loaded: outcome !== undefined, retry };
}
