import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LabActions } from '#/base/state/lab/actions';
import { labReducer } from '#/base/state/lab/reducer';
import { type AppStore, setStore, store } from '#/base/store';
import { showToast } from '#/navigation/overlays';
import type { PreferencesProps } from '#/profiles/preferences/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { LabScreen } from './Lab';

const mockList = jest.fn((_props: PreferencesProps) => null);
jest.mock('#/profiles/preferences/Preferences', () => ({
  Preferences: (props: PreferencesProps) => mockList(props),
}));
jest.mock('#/profiles/preferences/PreferencesGroupConfig', () => ({
  PreferencesGroupConfig: {
    getLabsGeneralGroup: async () => ({ id: 'labGeneral', items: [] }),
    getLabsFeaturesGroup: () => ({ id: 'labFeaturesGroup', items: [] }),
    getLabsOTAGroup: async () => undefined,
    getLabsQaSmartReviewsGroup: async () => undefined,
    getLabsQaConvivaDebugGroup: async () => undefined,
    getLabsQaAnalyticsServiceGroups: async () => [],
  },
}));
jest.mock('#/components/frame/withScreenWrapper', () => ({
  withScreenWrapper: (screen: unknown) => screen,
}));
jest.mock('#/navigation/overlays', () => ({ showToast: jest.fn() }));
jest.mock('#/analytics/AnalyticsManager', () => ({ AnalyticsManager: { track: jest.fn() } }));

function shown(): PreferencesProps {
  const props = mockList.mock.lastCall?.[0];
  if (!props) throw new Error('The list is not drawn');
  return props;
}

async function use(id: string, value?: unknown): Promise<void> {
  await act(async () => {
    shown().onInteraction?.({ id, title: id, type: 6, groupId: 'a', index: 0 }, value);
  });
}

beforeEach(async () => {
  jest.clearAllMocks();
  setStore(createStore(combineReducers({ lab: labReducer })) as unknown as AppStore);
  SupportedFeatures.updateConfig({ enableMiniPlayer: true });
  render(
    <Provider store={store as never}>
      <LabScreen componentId="lab" />
    </Provider>,
  );
  await act(async () => {});
});

test('shows the current feature flags in the applicable groups', () => {
  expect(shown().data).toMatchObject({ enableMiniPlayer: true });
  expect(shown().groups.flatMap(group => group?.id ?? [])).toEqual([
    'labGeneral',
    'labFeaturesGroup',
  ]);
});

test('applies a toggled feature immediately and stores it', async () => {
  await use('enableMiniPlayer', false);
  expect(store.getState().lab).toMatchObject({ enableMiniPlayer: false });
  expect(SupportedFeatures.dynamic.enableMiniPlayer).toBe(false);
  expect(shown().data).toMatchObject({ enableMiniPlayer: false });
  expect(showToast).toHaveBeenCalled();
  expect(AnalyticsManager.track).toHaveBeenCalledWith('NORVLABS_ENABLEMINIPLAYER', {
    key: 'enableMiniPlayer',
    value: false,
  });
});

test('items that are not feature flags leave the flags unchanged', async () => {
  const features = SupportedFeatures.dynamic;
  await use('enableQA', true);
  await use('otaRestore');
  expect(store.getState().lab).toMatchObject({ enableQA: true });
  expect(store.getState().lab).not.toHaveProperty('otaRestore');
  expect(SupportedFeatures.dynamic).toBe(features);
  expect(showToast).not.toHaveBeenCalled();
});

test('reflects a value that is reset elsewhere', async () => {
  await use('enableQA', true);
  await act(async () => {
    store.dispatch(LabActions.update({ key: 'enableQA', value: false }));
  });
  expect(shown().data).toMatchObject({ enableQA: false });
});
