import type { PhraseKey } from '../labels/translate';

export const CLIENT_ID = 'vantor';
/** The token that may obtain any user's profile. */
export const API_TOKEN = 'stand-in';

export interface Program {
  id: string;
  rooms: { id: string; title: PhraseKey; visibility: 'everyone' | 'members' }[];
  leaderboards: { id: string; name: PhraseKey }[];
}

/** A programme's custom id is also its id. */
export const programs: Program[] = [
  {
    id: 'main',
    rooms: [
      { id: 'main', title: 'roomMain', visibility: 'everyone' },
      { id: 'corner', title: 'roomCorner', visibility: 'everyone' },
      { id: 'crew', title: 'roomCrew', visibility: 'members' },
    ],
    leaderboards: [{ id: 'season', name: 'leaderboardSeason' }],
  },
  { id: '900028', rooms: [], leaderboards: [] },
];
