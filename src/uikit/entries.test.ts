import * as basics from './basics';
import * as index from './index';

const names = (list: string) => list.trim().split(/\s+/).sort();

it('exports the components of the main entry', () => {
  expect(Object.keys(index).sort()).toEqual(
    names(`AnimatedArrow Button Card CardAspectRatio CardContainer CardContextProvider CardStyleHero
      ComponentsContext ComponentsContextProvider Content Countdown DefaultWrapper Filter FilterList
      GridBlock Header Hero HoverWrapper Icon Image ImageBackground ImageOverlay
      LiveIndicatorWithDuration ProgressBar ReviewForm Search SortList Tabs Tag TagList TextBlock`),
  );
});

it('exports the subset of the smaller entry', () => {
  expect(Object.keys(basics).sort()).toEqual(
    names(`Badge BadgeList Button ButtonList CardStyleHero Countdown GroupList Heading
      LiveIndicatorWithDuration ProgressBar Tabs Tag TagList TextBlock parseToNumber useWebAttributes`),
  );
});
