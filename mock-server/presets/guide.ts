import { section } from '../menus/menus';
import type { Preset } from './types';

export const guide: Preset = {
  description: 'The side menu has pages with guide rows, and past programmes can be played',
  document: document => ({ ...document, epgPlaybackContentStatus: 'ENABLED' }),
  menus: {
    side: entries => [
      { title: 'rowChannels', target: section('channels') },
      { title: 'menuOnAir', target: section('on-air') },
      { title: 'menuLiveTv', target: section('live-tv') },
      ...entries,
    ],
  },
};
