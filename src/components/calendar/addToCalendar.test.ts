import { calendar } from '#/platform/calendar';
import { dialog } from '#/platform/dialog';
import { permissions } from '#/platform/permissions';
import { PermissionStatus } from '#/platform/permissions/types';
import { setupTestSession } from '#/testing/setupTestSession';
import { addToCalendar } from './addToCalendar';

const event = { eventId: 7, startDate: Date.UTC(2026, 0, 31, 20), title: 'Title fight' };

const show = jest.spyOn(calendar, 'showEntry');
const create = jest.spyOn(calendar, 'createEntry');
const check = jest.spyOn(permissions, 'check');
beforeEach(() => {
  jest.clearAllMocks();
  check.mockResolvedValue(PermissionStatus.GRANTED);
});

test('adds an event once, then opens the existing entry', async () => {
  const { tracked, storage } = setupTestSession();
  show.mockRejectedValueOnce(new Error('Unknown'));
  create.mockResolvedValueOnce({ eventIdentifier: 'entry' });
  await addToCalendar(event);
  expect(create).toHaveBeenCalledWith({
    title: 'Title fight',
    startDate: '2026-01-31T20:00:00.000Z',
    endDate: '2026-01-31T23:00:00.000Z',
  });
  expect(tracked).toHaveBeenCalledWith('calendar.add', { id: 7, title: 'Title fight' });
  expect(await storage.get('calendar_7')).toBe('entry');

  show.mockResolvedValueOnce();
  await addToCalendar(event);
  expect(show).toHaveBeenLastCalledWith('entry');
  expect(create).toHaveBeenCalledTimes(1);

  // The entry was deleted from the calendar; the user is prompted again and cancels.
  show.mockRejectedValueOnce(new Error('Unknown'));
  create.mockResolvedValueOnce({});
  await addToCalendar(event);
  expect(tracked).toHaveBeenCalledTimes(1);
});

test.each([
  ['for good', PermissionStatus.BLOCKED, 0],
  ['just now', PermissionStatus.DENIED, 1],
])('shows a single alert when calendar access was denied %s', async (_name, status, asked) => {
  setupTestSession();
  const alert = jest.spyOn(dialog, 'alert').mockReset();
  const request = jest.spyOn(permissions, 'request').mockResolvedValue(PermissionStatus.BLOCKED);
  check.mockResolvedValue(status);
  await addToCalendar(event);
  expect(request).toHaveBeenCalledTimes(asked);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(alert.mock.lastCall?.[0].title).toBe('Full calendar access required');
  expect(show).not.toHaveBeenCalled();
});
