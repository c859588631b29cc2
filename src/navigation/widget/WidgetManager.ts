import { unbuilt } from '#/app/unbuilt';

export interface UpcomingEventEntry {
  id: string;
  title: string;
  startDate: string;
  endDate: string;
  thumbnailUrl: string;
}

export const WidgetManager = {
  setUpcomingEvents(_list: UpcomingEventEntry[]): void {
    unbuilt('setUpcomingEvents');
  },
  setLocalisation(): void {
    unbuilt('setLocalisation');
  },
};
