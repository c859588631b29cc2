import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { buildConfig } from '#/base/buildConfig';
import { isIos } from '#/base/deviceType';
import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { BandwidthPolicy, PlayerConfig } from './types';

interface PlayerConfigInputs {
  bandwidthPolicyMode?: RNBandwidthPolicyMode;
  isAirplayEnabled?: boolean;
  isChromecastEnabled?: boolean;
  isPipEnabled?: boolean;
  isLockScreenControlsEnabled?: boolean;
  isMuted?: boolean;
}

function getBandwidthPolicy(mode?: RNBandwidthPolicyMode): BandwidthPolicy | undefined {
  const threshold = DependencyManager.getRealmData()?.settings.dataSaverThreshold;
  return mode && threshold ? { mode, threshold } : undefined;
}

/** Builds the player's feature and reporting config. */
export function transformPlayerConfig(inputs: PlayerConfigInputs): PlayerConfig {
  const { dynamic, static: fixed } = SupportedFeatures;
  return {
    toggles: {
      isAirplayEnabled: inputs.isAirplayEnabled ?? dynamic.enableAirplay,
      isChromecastEnabled: inputs.isChromecastEnabled ?? dynamic.enableChromecast,
      isPipEnabled: inputs.isPipEnabled ?? fixed.enablePipPlayer,
      isLockScreenControlsEnabled: inputs.isLockScreenControlsEnabled,
      isMuted: inputs.isMuted ?? false,
    },
    adsMacroHeaders: AdsMacroHeaders.adsMacroHeaders,
    bandwidthPolicy: getBandwidthPolicy(inputs.bandwidthPolicyMode),
    muxConfig: {
      playerName: isIos ? 'iOS Mobile App' : 'Android Mobile App',
      playerVersion: buildConfig.NORV_PLAYER_VERSION,
    },
  };
}
