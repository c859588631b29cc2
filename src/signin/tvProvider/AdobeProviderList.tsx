import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { FadeAnimation } from '#/components/animations/FadeAnimation';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { askForSelection } from '#/components/sheets/questions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useObservable } from '#/lib/useObservable';
import { AccountSelectors } from '#/profiles/account/selectors';
import { AuthenticationProviderNames } from '#/realm/vocabulary';
import { AdobeActions } from '#/session/adobe/actions';
import { AdobeSelectors } from '#/session/adobe/selectors';
import type { Mvpd } from '#/session/adobe/types';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { Style } from '#/theme/Style';
import { AdobeMVPDMoreProvidersItem, AdobeProviderListItem } from './AdobeProviderListItem';
import {
  cancelAdobeProviderSelect,
  handleAdobeProviderSelect,
  pendingMvpdId,
} from './handleAdobeProviderSelect';
import { UnlinkProviderButton } from './UnlinkProviderButton';

const { ADOBE_DCR } = AuthenticationProviderNames;
const MAX_WIDTH = 650;

const getProvider = (state: RootState) =>
  AuthenticationSelectors.getProviderByName(state, ADOBE_DCR);
const getIsLinked = (state: RootState) => AccountSelectors.hasLinkedProvider(state, ADOBE_DCR);

function showAllProviders(mvpds: Mvpd[], componentId: string): void {
  askForSelection({
    title: getLabel(LABELS.moreProviders),
    enableSearchBar: true,
    options: mvpds.map(({ displayName, id }) => ({ label: displayName, value: id })),
  }).then(
    ({ value }) => {
      const mvpd = mvpds.find(({ id }) => id === value);
      if (mvpd) handleAdobeProviderSelect(mvpd, componentId);
    },
    // Dismissing the sheet changes nothing.
    () => {},
  );
}

/** The realm's featured TV providers, with a searchable sheet for the others. */
export function AdobeProviderList({ componentId }: { componentId: string }) {
  const provider = useSelector(getProvider);
  const { error, isFetching } = useSelector(AdobeSelectors.getState);
  const { allowedProviders, featured, normal } = useSelector(AdobeSelectors.getAllowedProviders);
  const isLinked = useSelector(getIsLinked);
  const pendingId = useObservable(pendingMvpdId);

  const fetchProviders = () => {
    if (provider) void dispatch(AdobeActions.fetchAdobeDcrMVPDs(provider));
  };
  const onMount = useEffectEvent(() => {
    if (!allowedProviders.length) fetchProviders();
  });
  useEffect(() => {
    onMount();
    return cancelAdobeProviderSelect;
  }, []);

  const rows = featured.length ? featured : allowedProviders;
  if (provider && isFetching) return <Loader />;
  if (!rows.length) {
    return error ? (
      <ErrorState onRetry={fetchProviders} showDownloads={false} />
    ) : (
      <NoResults showDownloads={false} title={LABELS.noResults} />
    );
  }
  const pending = allowedProviders.find(({ id }) => id === pendingId);
  // A provider chosen in the sheet gets a row while its page is prepared.
  const shown = pending && !rows.includes(pending) ? [...rows, pending] : rows;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <FadeAnimation>
        {shown.map(mvpd => (
          <AdobeProviderListItem
            isBusy={mvpd === pending}
            key={mvpd.id}
            logoUrl={mvpd.logoUrl}
            name={mvpd.displayName}
            onPress={() => handleAdobeProviderSelect(mvpd, componentId)}
            testID={`${TestIDs.TV_PROVIDER}_${mvpd.id}`}
          />
        ))}
        {featured.length > 0 && normal.length > 0 && (
          <AdobeMVPDMoreProvidersItem
            onPress={() => showAllProviders(allowedProviders, componentId)}
            text={getLabel(LABELS.moreProviders)}
          />
        )}
        {isLinked && <UnlinkProviderButton authenticationProviderName={ADOBE_DCR} />}
      </FadeAnimation>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: MAX_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: Style.CONTENT_PADDING,
    paddingVertical: Style.GUTTER,
  },
});
