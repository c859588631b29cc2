import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { Loader } from '#/components/Loader';
import { setSeenPartitionSelect } from '#/components/setSeenPartitionSelect';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import { AuthenticationContentContainer } from '#/signin/frame/AuthenticationContentContainer';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { TickableSelectItem } from './TickableSelectItem';

/** `isHeld`: the user's account already has the value. `isSelected`: it was ticked before the press. */
export type OnPartitionChange = (
  value: string,
  mappingKey: string,
  isHeld: boolean,
  isSelected: boolean,
) => void;

interface PartitionSelectProps {
  name: string;
  value?: string[];
  onChange: OnPartitionChange;
}

function getIsLoading(state: RootState): boolean {
  const { isFetching, isFetchingOptions } = PartitionsSelectors.getState(state);
  return isFetching || isFetchingOptions;
}

/** The options of one partition. The caller holds the selection. */
export function PartitionSelect({ name, value = [], onChange }: PartitionSelectProps) {
  const partition = useSelector((state: RootState) =>
    PartitionsSelectors.getPartition(state, name),
  );
  const isLoading = useSelector(getIsLoading);
  const held = useSelector(AuthenticationSelectors.getSessionUser)?.rpd;
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  useEffect(() => setSeenPartitionSelect(), []);

  const { displayName, mappingKey = '', maxOptions = 0, options } = partition ?? {};
  const count = `${value.length}/${maxOptions}`;
  const isFull = maxOptions >= 1 && value.length >= maxOptions;
  return (
    <AuthenticationContentContainer>
      <View style={styles.list}>
        {!!displayName && (
          <View style={styles.header}>
            <QORText role="heading" style={[styles.title, { fontFamily }]}>
              {displayName}
            </QORText>
            {maxOptions >= 1 && <QORText style={[styles.count, { fontFamily }]}>{count}</QORText>}
          </View>
        )}
        {options?.items.map(option => {
          const isSelected = value.includes(option.value);
          const isHeld = held?.[mappingKey]?.includes(option.value) ?? false;
          return (
            <TickableSelectItem
              displayName={option.displayName}
              isDisabled={isFull && !isSelected}
              isSelected={isSelected}
              key={option.value}
              logoUrl={option.selectionLogoUri}
              onChange={() => onChange(option.value, mappingKey, isHeld, isSelected)}
              testID={`PARTITION_OPTION_${option.value}`}
            />
          );
        })}
        {isLoading && (
          <View style={styles.loader}>
            <Loader />
          </View>
        )}
      </View>
    </AuthenticationContentContainer>
  );
}

const styles = StyleSheet.create({
  list: { gap: Style.GUTTER_X_SMALL, marginBottom: Style.GUTTER },
  header: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginBottom: Style.GUTTER_X_SMALL,
  },
  title: { flexShrink: 1, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_TITLE },
  count: { color: Style.GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  loader: { height: Style.GUTTER_BIGGEST },
});
