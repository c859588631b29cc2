import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ExternalEPGTabs } from './types';

interface ExternalEPGHeaderProps {
  activeTab: ExternalEPGTabs;
  handleTabPress(tab: ExternalEPGTabs): void;
}

export function ExternalEPGHeader({ activeTab, handleTabPress }: ExternalEPGHeaderProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <View role="tablist" style={styles.row}>
      {Object.values(ExternalEPGTabs).map(tab => (
        <Touchable
          aria-selected={tab === activeTab}
          key={tab}
          onPress={() => handleTabPress(tab)}
          role="tab"
          style={[styles.tab, tab === activeTab && styles.activeTab]}
          testID={`externalEPG-${tab}`}
        >
          <QORText style={[styles.caption, { fontFamily }, tab === activeTab && styles.active]}>
            {getLabel(tab)}
          </QORText>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: Style.GUTTER_SMALL },
  tab: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: Style.MEDIUM_DARK_GREY_COLOR,
  },
  activeTab: { borderBottomColor: Style.WHITE_COLOR },
  caption: { color: Style.LIGHT_MEDIUM_GREY_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  active: { color: Style.WHITE_COLOR },
});
