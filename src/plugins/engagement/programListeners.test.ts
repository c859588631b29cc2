import { flushPromises } from '#/testing/flushPromises';
import { subscribeToChannel } from '../subscribeToChannel';
import { addProgramListener, removeProgramListener } from './programListeners';

jest.mock('./request', () => ({ request: async () => ({ sequence: 5 }) }));
jest.mock('../subscribeToChannel', () => ({
  subscribeToChannel: jest.fn(() => ({ remove() {} })),
}));

it('delivers new widgets once, but no replays, results or messages without an id', async () => {
  const listener = jest.fn();
  const emit = (event: string, message: unknown) =>
    jest.mocked(subscribeToChannel).mock.lastCall?.[1]({ event, message });
  addProgramListener({ programId: 'p' }, listener);
  emit('widget-created', { id: 'old', sequence: 5 });
  emit('widget-created', { id: 'new', sequence: 6 });
  emit('widget-created', { id: 'new', sequence: 6 });
  emit('widget-results', { id: 'votes', sequence: 7 });
  emit('widget-created', { sequence: 8 });
  emit('widget-created', null);
  await flushPromises();
  emit('widget-created', { id: 'late', sequence: 9 });
  removeProgramListener({ programId: 'p' }, listener);
  await flushPromises();
  expect(listener.mock.calls.map(([{ message }]) => message.id)).toEqual(['new']);
});
