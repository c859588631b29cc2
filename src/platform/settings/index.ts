import Constants from 'expo-constants';
import { readSettings, type Settings } from '../../../settings/settings';

/** The settings of this build. */
export const settings: Settings = readSettings(Constants.expoConfig?.extra?.settings ?? {});
