import { transformOtaBuildsToActionSheetOptions } from './transformOtaBuildsToActionSheetOptions';

test('labels a build with its version and marks it if it forces a restart', () => {
  const build = { code_version: '2.0.1', build_number: 57, force_restart: false, notes: 'Faster' };
  expect(
    transformOtaBuildsToActionSheetOptions([build, { ...build, force_restart: true }]),
  ).toEqual([
    { value: '57', label: '2.0.1 (57)', description: 'Faster' },
    { value: '57', label: '2.0.1 (57) \u26A1\uFE0F', description: 'Faster' },
  ]);
  expect(transformOtaBuildsToActionSheetOptions([])).toBeUndefined();
});
