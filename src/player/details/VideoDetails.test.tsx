import { act, fireEvent, screen } from '@testing-library/react-native';
import { TestIDs } from '#/base/TestIDs';
import type { ContentItem } from '#/content/types';
import { Observable } from '#/lib/Observable';
import { useObservable } from '#/lib/useObservable';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestApp } from '#/testing/setupTestApp';
import type { SessionVideo } from '../video/types';
import { VideoDetails, type VideoDetailsProps } from './VideoDetails';
import { VideoEventInfo } from './VideoEventInfo';

jest.mock('#/browse/rows/SectionListPure', () => ({ SectionListPure: () => null }));

const chapters = [
  { position: 59, name: 'Walk-in', thumbnail: null },
  { position: 3600, name: 'Main event', thumbnail: null },
];

function open(content: Partial<SessionVideo> | undefined, props: Partial<VideoDetailsProps> = {}) {
  const { render, store } = setupTestApp();
  SupportedFeatures.updateConfig({ enableSharing: true, enableWatchlist: false });
  const setFavourite = jest.fn();
  render(
    <VideoDetails
      componentId="player"
      content={content && { id: 5, type: 'VOD', ...content }}
      navigateToLiveVideo={jest.fn()}
      relatedVideos={[]}
      setFavourite={setFavourite}
      {...props}
    />,
  );
  return { setFavourite, store };
}

jest.mock('#/guide/external/ExternalEPG', () => ({ ExternalEPG: () => null }));

const getTabs = () => screen.queryAllByRole('tab').map(tab => tab.props.testID);

const { ANNOTATIONS_TAB, EPG_TAB, FIGHTCARD_TAB, VIDEOS_TAB } = TestIDs;
const relatedVideos = [{ id: 6, type: 'VOD' }] as ContentItem[];
const full = { relatedVideos, annotations: chapters };

it.each<[string, Partial<SessionVideo> | undefined, Partial<VideoDetailsProps>, string[]]>([
  ['nothing else', {}, {}, []],
  ['a trailer', {}, { ...full, isTrailer: true }, []],
  ['an unknown video', undefined, full, []],
  ['other videos and chapters', {}, full, [VIDEOS_TAB, ANNOTATIONS_TAB]],
  ['bouts', { subEvents: [{ id: 1 }] }, full, [FIGHTCARD_TAB, VIDEOS_TAB, ANNOTATIONS_TAB]],
  // The API may send null for this field.
  ['a guide', { type: 'LIVE', programmingInfo: null as never }, {}, [EPG_TAB]],
  ['an outside guide', {}, { epgId: 3 }, [EPG_TAB]],
])('shows tabs for %s', (_case, content, props, tabs) => {
  open(content, props);
  expect(getTabs()).toEqual(tabs);
});

it('seeks to a chapter', () => {
  const { store } = open({}, { annotations: chapters });
  store.dispatch({ type: '[Video] SET_CURRENT_VIDEO', payload: { id: 5 } });
  fireEvent.press(screen.getByText('Main event'));
  expect(screen.getByText('00:59')).toBeTruthy();
  expect(store.getState().video.currentVideo?.seekPosition).toBe(3600);
});

it('shows the title, the description and the actions', () => {
  const programme = { startDate: 0, endDate: 1, episode: 'Weigh-in', description: 'On the scales' };
  const { setFavourite } = open(
    { title: 'Channel 1', programmingInfo: { currentProgramme: programme } },
    { videoTitle: 'Channel 1' },
  );
  expect(screen.getByText('Channel 1 | Weigh-in')).toBeTruthy();
  expect(screen.getByText('On the scales')).toBeTruthy();
  expect(screen.getByText('Share')).toBeTruthy();
  fireEvent.press(screen.getByTestId(TestIDs.ADD_TO_FAVOURITES_BUTTON));
  expect(setFavourite).toHaveBeenCalledTimes(1);
});

const HOUR = 3_600_000;

it.each([
  ['that is ahead', { startDate: HOUR }, true],
  ['that starts late', { startDate: -HOUR }, true],
  ['that has ended', { startDate: -2 * HOUR, endDate: -HOUR }, false],
  ['of last week, without an end', { startDate: -168 * HOUR }, false],
])('an event %s (%j) can be added to the calendar: %s', (_case, times, isOffered) => {
  const now = Date.now();
  const dates = Object.entries(times).map(([name, distance]) => [name, now + distance]);
  open({ type: 'LIVE', live: false, ...Object.fromEntries(dates) });
  expect(screen.queryByTestId(TestIDs.ADD_TO_CALENDAR_BUTTON) !== null).toBe(isOffered);
});

function Channel({ programme }: { programme: Observable<string> }) {
  return (
    <VideoEventInfo
      content={{ id: 5, type: 'LIVE' }}
      setFavourite={jest.fn()}
      videoDescription={useObservable(programme)}
      videoTitle="Channel 1"
    />
  );
}

it('updates the description when the programme on a channel changes', () => {
  const first = 'Round by round the favourite loses ground. '.repeat(10);
  const next = 'Who comes to the scales too heavy pays for it. '.repeat(10);
  const programme = new Observable(first);
  setupTestApp().render(<Channel programme={programme} />);
  const lines = Array.from({ length: 9 }, () => ({ text: first.slice(0, 48) }));
  fireEvent(screen.getByText(first), 'textLayout', { nativeEvent: { lines } });
  expect(screen.queryByText(first)).toBeNull();
  act(() => programme.set(next));
  expect(screen.getByText(next)).toBeTruthy();
});

it('collapses and expands a long description', () => {
  const description = 'Round by round the favourite loses ground. '.repeat(10);
  open({ description });
  const lines = Array.from({ length: 9 }, (_line, index) => ({
    text: description.slice(index * 48, (index + 1) * 48),
  }));
  fireEvent(screen.getByText(description), 'textLayout', { nativeEvent: { lines } });
  const folded = `${description.slice(0, 4 * 48 - 16).trim()}... more`;
  fireEvent.press(screen.getByText(folded));
  expect(screen.getByText(`${description} less`)).toBeTruthy();
});
