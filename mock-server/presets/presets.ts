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
import { lists, listTabs } from './lists';
import { pages, seasonPages } from './pages';
import { partitions, providers, signup } from './signIn';
import type { Preset } from './types';
import { upgrade } from './upgrade';

const EVERYTHING = 'everything';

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
  partitions,
  profiles,
  providers,
  signup,
  'tv-provider': tvProvider,
  'tv-provider-mandatory': tvProviderMandatory,
  upgrade,
  pages,
  'season-pages': seasonPages,
};

function describePresets(): string {
  const rows = Object.entries(presets).map(([name, { description }]) => [name, description]);
  rows.push([EVERYTHING, 'All presets that can be on together']);
  return rows.map(([name = '', description]) => `  ${name.padEnd(20)} ${description}`).join('\n');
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
        throw new Error(`There is no preset "${name}". These are known:\n${describePresets()}`);
      return [preset];
    });
  return [...new Set(resolved)];
}

/** The build settings of the named presets, by environment variable. */
export function getPresetBuildSettings(names?: string): Record<string, string> {
  return Object.assign({}, ...getPresets(names).map(preset => preset.build));
}
