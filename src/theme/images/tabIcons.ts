import browse from '#/assets/images/tabIcons/browse.png';
import browseFilled from '#/assets/images/tabIcons/browseFilled.png';
import catalog from '#/assets/images/tabIcons/catalog.png';
import epg from '#/assets/images/tabIcons/epg.png';
import epgFilled from '#/assets/images/tabIcons/epgFilled.png';
import epgVideo from '#/assets/images/tabIcons/epgVideo.png';
import glove from '#/assets/images/tabIcons/glove.png';
import gloveFilled from '#/assets/images/tabIcons/gloveFilled.png';
import home from '#/assets/images/tabIcons/home.png';
import homeFilled from '#/assets/images/tabIcons/homeFilled.png';
import liveStat from '#/assets/images/tabIcons/liveStat.png';
import liveStatFilled from '#/assets/images/tabIcons/liveStatFilled.png';
import news from '#/assets/images/tabIcons/news.png';
import newsFilled from '#/assets/images/tabIcons/newsFilled.png';
import schedule from '#/assets/images/tabIcons/schedule.png';
import scheduleFilled from '#/assets/images/tabIcons/scheduleFilled.png';
import search from '#/assets/images/tabIcons/search.png';
import searchFilled from '#/assets/images/tabIcons/searchFilled.png';
import standings from '#/assets/images/tabIcons/standings.png';
import standingsFilled from '#/assets/images/tabIcons/standingsFilled.png';
import watch from '#/assets/images/tabIcons/watch.png';
import watchFilled from '#/assets/images/tabIcons/watchFilled.png';

/** The tab icons, also shown enlarged in empty states. */
export const tabIcons = {
  browse,
  browseFilled,
  catalog,
  epg,
  epgFilled,
  epgVideo,
  glove,
  gloveFilled,
  home,
  homeFilled,
  liveStat,
  liveStatFilled,
  news,
  newsFilled,
  schedule,
  scheduleFilled,
  search,
  searchFilled,
  standings,
  standingsFilled,
  watch,
  watchFilled,
} as const;
