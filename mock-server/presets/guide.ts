import { section } from '../menus/menus';
import type { Preset } from './types';

export const guide: Preset = {
  description: 'Pages with guide rows in the side menu, and playback of past programmes',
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
