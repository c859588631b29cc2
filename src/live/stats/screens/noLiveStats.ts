import { LABELS } from '#/labels/LABELS';

export const NO_LIVE_STATS = {
  icon: 'Stats',
  title: LABELS.noLiveStats,
  description: LABELS.noLiveStatsDescription,
};
