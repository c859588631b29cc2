import { convertToDay } from './scheduleTimes';

interface WatchedVideo {
  watchedAt?: number;
}

export interface DayOfVideos<Video> {
  /** Start of the day (local midnight); 0 for a video without a watch time. */
  timestamp: number;
  videos: Video[];
}

/** Sorts in place, latest first. */
export function sortVodsByWatchedAt<Video extends WatchedVideo>(videos: Video[]): Video[] {
  return videos.sort((a, b) => (a.watchedAt && b.watchedAt ? b.watchedAt - a.watchedAt : 0));
}

/** Also sorts the input in place. A video without a watch time gets its own group. */
export function groupVideosByDay<Video extends WatchedVideo>(
  videos: Video[],
): DayOfVideos<Video>[] {
  const groups: DayOfVideos<Video>[] = [];
  for (const video of sortVodsByWatchedAt(videos)) {
    const day = video.watchedAt && convertToDay(video.watchedAt);
    const last = groups.at(-1);
    if (day && last?.timestamp === day) last.videos.push(video);
    else groups.push({ timestamp: day || 0, videos: [video] });
  }
  return groups;
}

/** Splits each day into rows of `rowWidth - 1` videos. */
export function getTvDayRows<Video>(
  days: DayOfVideos<Video>[],
  rowWidth: number,
): DayOfVideos<Video[]>[] {
  return days.map(({ timestamp, videos }) => {
    let row: Video[] = [];
    const rows = [row];
    for (const video of videos) {
      if (row.length === rowWidth - 1) {
        row = [];
        rows.push(row);
      }
      row.push(video);
    }
    return { timestamp, videos: rows };
  });
}
