import type { DeviceAppState } from '#/platform/appState';
import { waitUntil } from '#/testing/waitUntil';
import { setBackgroundWork } from './index';

const mockPhone = {
  log: [] as string[],
  state: 'active' as DeviceAppState,
  changeState: (_state: DeviceAppState) => {},
  /** Android runs the task as soon as the service runs. */
  runTask: () => {},
};

jest.mock('#/platform/appState', () => ({
  appState: {
    get current() {
      return mockPhone.state;
    },
    addListener: (listener: (state: DeviceAppState) => void) => {
      mockPhone.changeState = state => {
        mockPhone.state = state;
        listener(state);
      };
    },
  },
}));

jest.mock('react-native-background-actions', () => ({
  __esModule: true,
  default: {
    start: async (task: () => void) => {
      mockPhone.log.push('start');
      mockPhone.runTask = task;
    },
    stop: async () => void mockPhone.log.push('stop'),
    updateNotification: async ({ taskTitle, taskDesc }: Record<string, string>) =>
      void mockPhone.log.push(`${taskTitle} ${taskDesc}`),
  },
}));

async function expectCalls(...expected: string[]): Promise<void> {
  await waitUntil(() => mockPhone.log.length >= expected.length);
  await new Promise(setImmediate);
  expect(mockPhone.log.splice(0)).toEqual(expected);
}

test('stops the service only once it runs', async () => {
  setBackgroundWork({ title: 'Jab', progress: 0 });
  await expectCalls('start');
  setBackgroundWork();
  await expectCalls();
  mockPhone.runTask();
  await expectCalls('stop');
});

test('shows the progress, and starts the service again at every return to the app', async () => {
  setBackgroundWork({ title: 'Jab', progress: 0.5 });
  await expectCalls('start');
  mockPhone.runTask();
  await expectCalls('Jab 50 %');
  setBackgroundWork({ title: 'Jab', progress: 0.504 });
  await expectCalls();

  mockPhone.changeState('background');
  setBackgroundWork({ title: 'Hook', progress: 0 });
  await expectCalls('Hook 0 %');
  mockPhone.changeState('active');
  await expectCalls('stop', 'start');
  mockPhone.runTask();
  await expectCalls('Hook 0 %');
  setBackgroundWork();
  await expectCalls('stop');
});

test('starts only in the foreground, and again at a later return if Android refused it', async () => {
  mockPhone.changeState('background');
  setBackgroundWork({ title: 'Jab', progress: 0 });
  await expectCalls();
  mockPhone.changeState('active');
  // A service that was refused doesn't run its task.
  await expectCalls('start');
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  mockPhone.changeState('active');
  await expectCalls('start');
});
