import { AdsMacroHeaders } from '#/analytics/AdsMacroHeaders';
import { buildConfig } from '#/base/buildConfig';
import { isIos } from '#/base/deviceType';
import type { RNBandwidthPolicyMode } from '#/base/state/settings/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import type { BandwidthPolicy, PlayerConfig } from './types';

interface PlayerConfigParams {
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
export function transformPlayerConfig(props: PlayerConfigParams): PlayerConfig {
  const { dynamic, static: fixed } = SupportedFeatures;
  return {
    toggles: {
      isAirplayEnabled: props.isAirplayEnabled ?? dynamic.enableAirplay,
      isChromecastEnabled: props.isChromecastEnabled ?? dynamic.enableChromecast,
      isPipEnabled: props.isPipEnabled ?? fixed.enablePipPlayer,
      isLockScreenControlsEnabled: props.isLockScreenControlsEnabled,
      isMuted: props.isMuted ?? false,
    },
    adsMacroHeaders: AdsMacroHeaders.adsMacroHeaders,
    bandwidthPolicy: getBandwidthPolicy(props.bandwidthPolicyMode),
    muxConfig: {
      playerName: isIos ? 'iOS Mobile App' : 'Android Mobile App',
      playerVersion: buildConfig.NORV_PLAYER_VERSION,
    },
  };
}
