import {
  accountMenu,
  parentalControls,
  profiles,
  tvProvider,
  tvProviderMandatory,
} from './account';
import { analytics } from './analytics';
import { betting } from './betting';
import { downloadsBySeason, downloadsBySeries } from './downloads';
import { fightTabs } from './fightTabs';
import { guide } from './guide';
import { lists, listTabs, myList } from './lists';
import { pages, seasonPages } from './pages';
import { partitions, providers, signup } from './signIn';
import { splash } from './splash';
import type { Preset } from './types';
import { upgrade } from './upgrade';

const EVERYTHING = 'everything';

const describe = (name: string, description: string) => `  ${name.padEnd(20)} ${description}`;

/** In the order in which `everything` applies them. */
const presets: Record<string, Preset> = {
  'account-menu': accountMenu,
  analytics,
  'downloads-by-season': downloadsBySeason,
  'downloads-by-series': downloadsBySeries,
  guide,
  'parental-controls': parentalControls,
  betting,
  'fight-tabs': fightTabs,
  lists,
  'list-tabs': listTabs,
  'my-list': myList,
  partitions,
  profiles,
  providers,
  signup,
  splash,
  'tv-provider': tvProvider,
  'tv-provider-mandatory': tvProviderMandatory,
  upgrade,
  pages,
  'season-pages': seasonPages,
};

/** Says what presets change, one to a line: the named ones, or all. */
export function describePresets(names = Object.keys(presets).join()): string {
  const chosen = getPresets(names);
  return Object.entries(presets)
    .filter(([, preset]) => chosen.includes(preset))
    .map(([name, { description }]) => describe(name, description))
    .join('\n');
}

/** Resolves a comma-separated list of preset names. An unknown name throws and lists the known ones. */
export function getPresets(names = ''): Preset[] {
  const resolved = names
    .split(',')
    .filter(Boolean)
    .flatMap(name => {
      if (name === EVERYTHING) return Object.values(presets).filter(preset => !preset.isExclusive);
      const preset = Object.hasOwn(presets, name) ? presets[name] : undefined;
      if (!preset)
        throw new Error(
          [
            `There is no preset "${name}". These are known:`,
            describePresets(),
            describe(EVERYTHING, 'All presets that can be on together'),
          ].join('\n'),
        );
      return [preset];
    });
  return [...new Set(resolved)];
}

/** The build settings of the named presets, by environment variable. */
export function getPresetBuildSettings(names?: string): Record<string, string> {
  return Object.assign({}, ...getPresets(names).map(preset => preset.build));
}
