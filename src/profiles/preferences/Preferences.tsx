import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { PreferencesItem } from './PreferencesItem';
import type {
  PreferencesData,
  PreferencesGroupRecord,
  PreferencesItemRecord,
  PreferencesProps,
} from './types';

const NO_DATA: PreferencesData = {};

interface VisibleGroup extends PreferencesGroupRecord {
  items: PreferencesItemRecord[];
}

function isShown(item: PreferencesItemRecord, data: PreferencesData): boolean {
  return !(typeof item.hidden === 'function' ? item.hidden(data) : item.hidden);
}

function getVisibleGroups(
  groups: PreferencesProps['groups'],
  data: PreferencesData,
): VisibleGroup[] {
  return groups.flatMap(group => {
    const items = group?.items.flatMap(item => (item && isShown(item, data) ? [item] : []));
    return group && items?.length ? [{ ...group, items }] : [];
  });
}

type GroupProps = Omit<PreferencesProps, 'groups' | 'useTopDrawBehindOffset'> & {
  group: VisibleGroup;
};

function PreferencesGroup({ group, data = NO_DATA, errors, onInteraction }: GroupProps) {
  const backgroundColor = useSurfaceColor();
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const { description, id, items, title } = group;
  const key = id.toUpperCase();
  return (
    <View>
      <View style={styles.header}>
        {!!title && (
          <QORText
            allowTextTransform
            role="heading"
            style={[styles.title, { fontFamily }]}
            testID={`${TestIDs.PREFERENCES_GROUP_TITLE}_${key}`}
          >
            {title}
          </QORText>
        )}
      </View>
      <View style={[styles.panel, { backgroundColor }]}>
        {items.map((item, index) => (
          <PreferencesItem
            key={item.id}
            {...item}
            error={errors?.[item.id]}
            groupId={id}
            index={index}
            onInteraction={onInteraction}
            value={data[item.id] || item.value}
          />
        ))}
      </View>
      {!!description && (
        <QORText
          style={[styles.description, { fontFamily }]}
          testID={`${TestIDs.PREFERENCES_GROUP_DESCRIPTION}_${key}`}
        >
          {description}
        </QORText>
      )}
    </View>
  );
}

/** A generic settings list: grouped rows that show a value and report interactions. */
export function Preferences({
  groups,
  data = NO_DATA,
  errors,
  onInteraction,
  useTopDrawBehindOffset = false,
}: PreferencesProps) {
  const backgroundColor = useRealm()?.theme.colors.background;
  return (
    <View
      style={[
        styles.list,
        { backgroundColor, maxWidth: Style.MAX_TABLET_CONTENT_WIDTH },
        useTopDrawBehindOffset && styles.underTopBar,
      ]}
    >
      {getVisibleGroups(groups, data).map(group => (
        <PreferencesGroup
          key={group.id}
          data={data}
          errors={errors}
          group={group}
          onInteraction={onInteraction}
        />
      ))}
    </View>
  );
}

const SIDE = 0.75 * Style.CONTENT_PADDING;

const styles = StyleSheet.create({
  list: {
    width: '100%',
    alignSelf: 'center',
    paddingHorizontal: SIDE,
    paddingBottom: Style.CONTENT_PADDING,
  },
  underTopBar: { paddingTop: Style.SCREEN_PADDING_TOP },
  header: {
    marginTop: Style.GUTTER,
    paddingHorizontal: SIDE,
    paddingBottom: Style.GUTTER_SMALL,
  },
  title: { color: Style.SEMI_TRANSPARENT_WHITE_COLOR, fontSize: Style.FONT_SIZE },
  panel: { borderRadius: 12, overflow: 'hidden' },
  description: {
    marginTop: Style.GUTTER_SMALL,
    paddingHorizontal: SIDE,
    color: Style.MEDIUM_GREY_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
  },
});
