import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch } from '#/base/store';
import { Screens } from '#/navigation/Screens';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { PartitionsActions } from '#/session/partitions/actions';
import { makeToken } from '#/testing/makeToken';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { showMissingInformationPopUp, showPartitionsPopUp } from './startUpPopUps';

async function open(missing?: object, claims: object = { sub: 'ann' }) {
  const responses = missing && { '/user/missing-information': missing };
  const test = await setupTestNavigation([Screens.HOME], responses);
  dispatch(AppActions.update({ showSplashRoot: false }));
  const missingInformationStatus = 'MISSING' as const;
  const authorisationToken = makeToken(claims);
  const tokens = { authorisationToken, refreshToken: makeToken({}), missingInformationStatus };
  await test.signIn(tokens);
  return test;
}

it.each([
  [[{ required: false }], true],
  [[{ required: false }, { required: true }], false],
])('prompts for missing account fields %j without blocking', async (signUpFields, canClose) => {
  const { getFront } = await open({ signUpFields, consentFields: [{}] });
  await showMissingInformationPopUp();
  await settle();
  expect(getFront()).toMatchObject({
    name: Screens.MISSING_INFORMATION,
    props: { isDismissable: canClose, navigationType: 'modal' },
  });
});

it.each(['onSubmit', 'onClose'])('blocks until %s when only consent is missing', async callback => {
  const { getFront } = await open({ consentFields: [{}] });
  const settled = jest.fn();
  const answered = showMissingInformationPopUp().then(settled);
  await settle();
  expect(getFront()?.name).toBe(Screens.CONSENT_POPUP);
  expect(settled).not.toHaveBeenCalled();
  Object(getFront()?.props)[callback]();
  await answered;
});

it('continues when the API request fails', async () => {
  const { getFront } = await open();
  await showMissingInformationPopUp();
  await settle();
  expect(getFront()?.name).toBe(Screens.HOME);
});

it.each([
  ['nothing chosen', {}, null, 1],
  ['a choice in the account', { rpd: ['clb:reds'] }, null, 0],
  ['the question seen before', {}, 'true', 0],
])('prompts for a partition with %s', async (_case, claims, seen, count) => {
  const { getOverlays, storage } = await open(undefined, { sub: 'ann', ...claims });
  const features = SupportedFeatures.static as { enablePartitions: boolean };
  const isOn = jest.replaceProperty(features, 'enablePartitions', true);
  if (seen) await storage.set(StorageKeys.SEEN_PARTITION_SELECT, seen);
  await showPartitionsPopUp();
  await settle();
  expect(getOverlays()).toEqual([]);
  dispatch(PartitionsActions.fetchPartitionsSuccess({ items: [{ name: 'clb' }] } as never));
  await showPartitionsPopUp();
  await settle();
  expect(getOverlays()).toHaveLength(count);
  isOn.restore();
});
