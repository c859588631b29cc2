import { ConnectionStateActions } from './actions';
import { connectionStateReducer } from './reducer';

it.each([
  [true, null, false],
  [true, false, true],
  [false, null, true],
  [null, null, false],
])(
  'connected %s and reachable %s means offline %s',
  (isConnected, isInternetReachable, expected) => {
    const action = ConnectionStateActions.updateNetwork({
      type: 'wifi',
      isConnected,
      isInternetReachable,
    });
    expect(connectionStateReducer(undefined, action).isOffline).toBe(expected);
  },
);
