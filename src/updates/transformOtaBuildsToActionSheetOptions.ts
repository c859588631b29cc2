import type { ActionSheetOption } from '#/labels/languageOptions';
import type { OtaEntry } from './manifest';

type Build = Pick<OtaEntry, 'build_number' | 'code_version' | 'force_restart' | 'notes'>;

/**
 * Lists the bundles that a tester can choose. A lightning bolt marks those that force a restart.
 */
export function transformOtaBuildsToActionSheetOptions(
  builds: readonly Build[] = [],
): ActionSheetOption[] | undefined {
  if (builds.length === 0) return undefined;
  return builds.map(({ code_version, build_number, force_restart, notes = '' }) => ({
    label: `${code_version} (${build_number})${force_restart ? ' \u26A1\uFE0F' : ''}`,
    value: String(build_number),
    description: notes,
  }));
}
