import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { LoggerService } from '#/base/logging/LoggerService';
import { LabActions } from '#/base/state/lab/actions';
import { LabSelectors } from '#/base/state/lab/selectors';
import type { LabState } from '#/base/state/lab/types';
import { dispatch } from '#/base/store';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { showToast } from '#/navigation/overlays';
import { PreferencesGroupConfig } from '#/profiles/preferences/PreferencesGroupConfig';
import { PreferencesScroll } from '#/profiles/preferences/PreferencesScroll';
import type { PreferencesGroupRecord, PreferencesItemReport } from '#/profiles/preferences/types';
import { useMergeState } from '#/profiles/preferences/useMergeState';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

type Groups = (PreferencesGroupRecord | undefined)[];

async function buildGroups(): Promise<Groups> {
  return [
    await PreferencesGroupConfig.getLabsGeneralGroup(),
    PreferencesGroupConfig.getLabsFeaturesGroup(),
    await PreferencesGroupConfig.getLabsOTAGroup(),
    await PreferencesGroupConfig.getLabsQaSmartReviewsGroup(),
    await PreferencesGroupConfig.getLabsQaConvivaDebugGroup(),
    ...(await PreferencesGroupConfig.getLabsQaAnalyticsServiceGroups()),
  ];
}

/** Merges in the current feature flags, which may differ from the stored overrides. */
function withCurrentFeatures(lab: LabState): LabState {
  const { dynamic } = SupportedFeatures;
  return {
    ...lab,
    cardStyle: dynamic.cardStyle,
    enableDebugPlayer: dynamic.enableDebugPlayer,
    enableDownloadToGo: dynamic.enableDownloadToGo,
    enableLiveActionSheet: dynamic.enableLiveActionSheet,
    enableMiniPlayer: dynamic.enableMiniPlayer,
    enablePlugins: dynamic.enablePlugins,
    enableUserProfiles: dynamic.enableUserProfiles,
  };
}

function choose({ id }: PreferencesItemReport, value: unknown): void {
  dispatch(LabActions.update({ key: id, value }));
  if (!(id in SupportedFeatures.dynamic)) return;
  SupportedFeatures.updateConfig({ [id]: value });
  showToast({ message: 'Supported Features updated. Application restart is recommended.' });
}

function useLabGroups(): Groups {
  const [groups, setGroups] = useState<Groups>([]);
  useEffect(() => {
    buildGroups()
      .then(setGroups)
      .catch(error => LoggerService.logError({ message: 'Lab:buildGroups', payload: error }));
  }, []);
  return groups;
}

/** Hidden screen with toggles and diagnostics for developers and testers. */
export function LabScreen({ componentId }: { componentId: string }) {
  const lab = useSelector(LabSelectors.getState);
  const { state, merge } = useMergeState(withCurrentFeatures(lab));
  const groups = useLabGroups();

  const [merged, setMerged] = useState(lab);
  if (merged !== lab) {
    setMerged(lab);
    merge(lab);
  }

  const handleInteraction = (item: PreferencesItemReport, value?: unknown) => {
    item.onItemInteraction?.(item, value, { componentId });
    if (value !== undefined) choose(item, value);
    AnalyticsManager.track(`NORVLABS_${item.id.toUpperCase()}`, { key: item.id, value });
  };

  return <PreferencesScroll data={state} groups={groups} onInteraction={handleInteraction} />;
}

export const Lab = withScreenWrapper(LabScreen);
