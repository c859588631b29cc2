import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ScreenWrapper } from '#/components/frame/ScreenWrapper';
import { Icon } from '#/components/images/Icon';
import { NoResults } from '#/components/NoResults';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { dismissOverlay } from '#/navigation/overlays';
import { backPress } from '#/platform/backPress';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { PartitionsActions } from '#/session/partitions/actions';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import type { PartitionsUpdate } from '#/session/partitions/types';
import { session } from '#/session/session';
import { AuthenticationButton } from '#/signin/frame/AuthenticationButton';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { type OnPartitionChange, PartitionSelect } from './PartitionSelect';

interface PartitionsProps {
  componentId: string;
  navigationType?: string;
  /** The partition to start with. */
  partitionMappingKey?: string;
}

const NO_CHANGES: PartitionsUpdate = { partitionDataToAdd: {}, partitionDataToDelete: {} };
const SCROLL_HINT_DELAY = 1000;

const getIsUpdating = (state: RootState) => PartitionsSelectors.getState(state).isUpdating;

/** An overlay has no top bar. */
function OverlayHeader({ title, onBack }: { title: string; onBack?(): void }) {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  return (
    <View style={styles.header}>
      <QORText allowTextTransform role="heading" style={[styles.title, { fontFamily }]}>
        {title}
      </QORText>
      {onBack && (
        <Touchable
          accessibilityLabel={getLabel(LABELS.goBack)}
          onPress={onBack}
          style={styles.back}
          testID={TestIDs.BACK_BUTTON}
        >
          <Icon height={Style.ICON_SIZE_S} icon="ArrowLeft" width={Style.ICON_SIZE_S} />
        </Touchable>
      )}
    </View>
  );
}

/** Walks a signed-in user through the partitions, and saves each step when they move on. */
export function Partitions({ componentId, navigationType, partitionMappingKey }: PartitionsProps) {
  const { top, bottom } = useSafeAreaInsets();
  const partitions = useSelector(PartitionsSelectors.getPartitions);
  const isUpdating = useSelector(getIsUpdating);
  const user = useSelector(AuthenticationSelectors.getSessionUser);
  const [index, setIndex] = useState(() =>
    partitionMappingKey
      ? partitions.findIndex(({ mappingKey }) => mappingKey === partitionMappingKey)
      : 0,
  );
  const [changes, setChanges] = useState(NO_CHANGES);
  const scrollView = useRef<ScrollViewInstance>(null);
  const isOverlay = navigationType === 'overlay';
  const goBack = index > 0 ? () => setIndex(index - 1) : undefined;

  useEffect(() => {
    const timer = setTimeout(() => scrollView.current?.flashScrollIndicators(), SCROLL_HINT_DELAY);
    return () => clearTimeout(timer);
  }, []);
  // The overlay takes every press: the screens below it must not navigate unseen.
  const onBackPress = useEffectEvent(() => {
    if (isOverlay) goBack?.();
    return isOverlay;
  });
  useEffect(() => {
    const subscription = backPress.addListener(() => onBackPress());
    return () => subscription.remove();
  }, []);

  const partition = partitions[index];
  const title = getLabel(LABELS.selectYourPartitionTitle, {
    partitionName: partition?.displayName ?? '',
  });
  // A pushed screen moves on to the following partitions too, and its title has to follow.
  useEffect(() => {
    if (isOverlay) return;
    NavigationWrapper.mergeOptions(componentId, {
      topBar: { title: { text: uppercase(title) } },
    });
  }, [componentId, isOverlay, title]);

  if (!partition) return <NoResults />;

  const { mappingKey, minOptions, name } = partition;
  const removed = changes.partitionDataToDelete[mappingKey] ?? [];
  const chosen = [
    ...(user?.rpd[mappingKey] ?? []).filter(value => !removed.includes(value)),
    ...(changes.partitionDataToAdd[mappingKey] ?? []),
  ];
  const isLast = index === partitions.length - 1;
  const nextLabel = minOptions === 0 && chosen.length === 0 ? LABELS.skip : LABELS.next;

  const toggle: OnPartitionChange = (value, key, isHeld) => {
    const list = isHeld ? 'partitionDataToDelete' : 'partitionDataToAdd';
    const marked = changes[list][key] ?? [];
    const toggled = marked.includes(value)
      ? marked.filter(other => other !== value)
      : [...marked, value];
    setChanges({ ...changes, [list]: { ...changes[list], [key]: toggled } });
  };
  const saveAndContinue = () => {
    dispatch(
      PartitionsActions.updateUserPartitionsRequest({
        ...changes,
        callback: session.updateAuthorisationToken,
      }),
    );
    setChanges(NO_CHANGES);
    if (!isLast) setIndex(index + 1);
    else if (isOverlay) dismissOverlay(componentId);
    else NavigationWrapper.pop(componentId);
  };

  return (
    <ScreenWrapper
      componentId={componentId}
      containerStyle={{ paddingTop: top }}
      testID={TestIDs.PARTITIONS_SCREEN}
      topbarOverlay={false}
    >
      {isOverlay ? <OverlayHeader onBack={goBack} title={title} /> : <View style={styles.header} />}
      <ScrollView contentContainerStyle={styles.list} key={mappingKey} ref={scrollView}>
        <PartitionSelect name={name} onChange={toggle} value={chosen} />
      </ScrollView>
      <AuthenticationContentContainer
        style={[styles.footer, { paddingBottom: bottom + Style.GUTTER_SMALL }]}
      >
        <AuthenticationButton
          disabled={chosen.length < minOptions}
          loading={isUpdating}
          onPress={saveAndContinue}
          testID={TestIDs.SUBMIT_BUTTON}
          text={getLabel(isLast ? LABELS.save : nextLabel)}
        />
      </AuthenticationContentContainer>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: Style.NAVI_BAR_HEIGHT, justifyContent: 'center' },
  title: {
    marginHorizontal: Style.NAVI_BAR_HEIGHT,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.5 * Style.FONT_SIZE,
    textAlign: 'center',
  },
  back: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: Style.NAVI_BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  list: { paddingTop: Style.GUTTER_SMALL },
  footer: { paddingTop: Style.GUTTER_SMALL },
});
