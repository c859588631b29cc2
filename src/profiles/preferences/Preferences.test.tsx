import { act, fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import * as overlays from '#/navigation/overlays';
import { clipboard } from '#/platform/clipboard';
import { setupTestApp } from '#/testing/setupTestApp';
import { Preferences } from './Preferences';
import { type PreferencesItemRecord, PreferencesItemType, type PreferencesProps } from './types';

jest.mock('#/analytics/AnalyticsManager', () => ({ AnalyticsManager: { track: jest.fn() } }));
jest.mock('#/platform/clipboard', () => ({ clipboard: { setText: jest.fn(async () => {}) } }));

const { BUTTON, COPY_TEXT, INPUT, NAVIGATION, RADIO, SELECTION, SWITCH, TEXT } =
  PreferencesItemType;
const options = [
  { value: 'a', label: 'First' },
  { value: 2, label: 'Second' },
];
const row = (type: PreferencesItemType, more: Partial<PreferencesItemRecord> = {}) => ({
  id: 'row',
  title: 'Row',
  type,
  options,
  ...more,
});

type Overrides = Partial<PreferencesProps> & { items: (PreferencesItemRecord | undefined)[] };

function open({ items, ...props }: Overrides) {
  const onInteraction = jest.fn();
  const group = { id: 'group', title: 'Group', description: 'About it', items };
  setupTestApp().render(
    <Preferences groups={[undefined, group]} onInteraction={onInteraction} {...props} />,
  );
  return onInteraction;
}

/** Resolves the next sheet that opens with `answer`, or closes it if that is undefined. */
function answerSheet(response: unknown): jest.SpyInstance {
  return jest.spyOn(overlays, 'showActionSheet').mockImplementation((_sheet, props) => {
    const { resolve, reject } = props as { resolve(value: unknown): void; reject(): void };
    if (response === undefined) reject();
    else resolve(response);
  });
}

const press = async (name = 'Row') => {
  fireEvent.press(screen.getByText(name));
  await act(async () => {});
};

beforeEach(() => jest.clearAllMocks());

it('hides a group and its heading when it has no visible rows', () => {
  const hidden = jest.fn(() => true);
  open({ items: [undefined, row(TEXT, { hidden }), row(TEXT, { id: 'b', hidden: true })] });
  expect(hidden).toHaveBeenCalledWith({});
  expect(screen.queryByText('Group')).toBeNull();
  expect(screen.queryByText('About it')).toBeNull();
});

it.each([
  ['an empty value gives way to the own one', row(TEXT, { value: 'own' }), '', 'own'],
  ['a choice shows its label', row(SELECTION), 2, 'Second'],
  ['a required row says so', row(TEXT, { required: true }), 'x', 'Row *'],
])('%s', (_name, item, value, text) => {
  open({ items: [item], data: { row: value } });
  screen.getByText(text);
});

it('a switch and a radio group report their value, even when it is unchanged', async () => {
  const onInteraction = open({
    items: [row(SWITCH, { id: 'on' }), row(RADIO)],
    data: { on: true, row: 'a' },
  });
  fireEvent(screen.getByTestId('PREFERENCES_SWITCH_PREFIX_ON'), 'valueChange', false);
  await press('First');
  expect(onInteraction.mock.calls).toEqual([
    [expect.objectContaining({ id: 'on', groupId: 'group', index: 0, value: true }), false],
    [expect.objectContaining({ id: 'row', groupId: 'group', index: 1, value: 'a' }), 'a'],
  ]);
  expect(AnalyticsManager.track).toHaveBeenLastCalledWith('preferences.update', {
    id: 'row',
    type: RADIO,
    value: 'a',
  });
});

it.each([
  ['a chosen option', SELECTION, options[1], [2]],
  ['a written text', INPUT, 'Ada', ['Ada']],
  ['no answer', SELECTION, undefined, undefined],
  ['a way to somewhere else', NAVIGATION, undefined, []],
  ['something to do', BUTTON, undefined, []],
])('a press reports %s', async (_name, type, response, reported) => {
  const sheet = answerSheet(response);
  const onInteraction = open({ items: [row(type)], data: { row: 7 } });
  await press();
  if (reported) expect(onInteraction).toHaveBeenCalledWith(expect.anything(), ...reported);
  else expect(onInteraction).not.toHaveBeenCalled();
  if (sheet.mock.lastCall) expect(sheet.mock.lastCall[1]).toMatchObject({ value: '7' });
});

it('keeps a typed text, which may be a name, out of analytics', async () => {
  answerSheet('Ada');
  open({ items: [row(INPUT)] });
  await press();
  expect(AnalyticsManager.track).toHaveBeenLastCalledWith('preferences.update', {
    id: 'row',
    type: INPUT,
  });
});

it('disabled rows ignore presses', async () => {
  const sheet = answerSheet('x');
  const types = [BUTTON, INPUT, NAVIGATION, SELECTION, RADIO];
  const items = types.map(type =>
    row(type, { id: `${type}`, title: `Row ${type}`, disabled: true }),
  );
  const onInteraction = open({ items });
  for (const type of types) await press(`Row ${type}`);
  await press('Second');
  expect(sheet).not.toHaveBeenCalled();
  expect(onInteraction).not.toHaveBeenCalled();
});

it('reads a locked row with its value', () => {
  const items = [
    row(RADIO, { disabled: true }),
    row(SWITCH, { id: 'on', title: 'Alerts', disabled: true }),
  ];
  open({ items, data: { row: 2, on: true } });
  expect(screen.getByLabelText('Row, Second')).toBeDisabled();
  expect(screen.getAllByRole('switch', { name: 'Alerts', checked: true })).not.toHaveLength(0);
});

it('copies the resolved value, which may be longer than the displayed one', async () => {
  jest.spyOn(overlays, 'showToast').mockReturnValue();
  open({ items: [row(COPY_TEXT, { value: 'short', copyValueResolver: () => 'all of it' })] });
  fireEvent.press(screen.getByRole('button', { name: 'Copy Row' }));
  await act(async () => {});
  expect(clipboard.setText).toHaveBeenCalledWith('all of it');
  expect(overlays.showToast).toHaveBeenCalledTimes(1);
});

it('shows the error message when the error icon is pressed', () => {
  const toast = jest.spyOn(overlays, 'showToast').mockReturnValue();
  open({ items: [row(INPUT)], errors: { row: 'Too short' } });
  expect(screen.getByRole('button', { name: /Too short$/ })).toBeTruthy();
  fireEvent.press(screen.getByTestId(/_ERROR$/));
  expect(toast).toHaveBeenCalledWith({ message: 'Too short' });
});
