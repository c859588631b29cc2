import { view } from '../menus/menus';
import type { Preset } from './types';

const athletes = { view: 'athletes', popupfilter: { code: 'LIGHTWEIGHT' } };

export const fightTabs: Preset = {
  description: 'Events, results and the lightweight rankings are bottom tabs',
  isExclusive: true,
  menus: {
    tabs: entries => [
      ...entries.slice(0, 2),
      { title: 'menuEvents', target: view('events'), icon: 'schedule' },
      { title: 'menuResults', target: view('live_stat_events'), icon: 'liveStatistics' },
      { title: 'menuAthletes', target: { type: 'VIEW', data: athletes }, icon: 'glove' },
    ],
  },
};
