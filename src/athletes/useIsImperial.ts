import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { AccountSelectors } from '#/profiles/account/selectors';

function getIsImperial(state: RootState): boolean {
  // A profile's preferences needn't include the unit.
  const unit =
    AccountSelectors.getUserOrProfilePreferences(state).preferredMeasurementUnit ??
    AccountSelectors.getUserPreferencesState(state)?.data?.preferredMeasurementUnit;
  return (unit ?? 'imperial') === 'imperial';
}

export const useIsImperial = (): boolean => useSelector(getIsImperial);
