import { StyleSheet } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { QORText } from '#/components/QORText';
import { ContentSection } from '#/content/vocabulary';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { SectionList } from '../rows/SectionList';
import type { TabScreenProps } from './types';

function Title() {
  const fontFamily = useRealm()?.theme.fonts.primaryName;
  return (
    <QORText allowTextTransform role="heading" style={[styles.title, { fontFamily }]}>
      {getLabel(ContentSection.NEWS)}
    </QORText>
  );
}

function NewsPage({ componentId, isBottomTab, tabIcon, tabIconName = 'NoNews' }: TabScreenProps) {
  return (
    <SectionList
      componentId={componentId}
      enableRefresh
      // As a tab, the tab bar already shows the title.
      ListHeaderComponent={isBottomTab ? undefined : <Title />}
      noResults={{
        title: LABELS.noResultsNews,
        description: LABELS.noResultsNewsDescription,
        icon: tabIconName,
        iconImageSource: tabIcon,
      }}
      resultPerPage={Style.RESULTS_PER_BUCKET}
      section={ContentSection.NEWS}
    />
  );
}

export const News = withScreenWrapper(NewsPage, { testID: TestIDs.NEWS_SCREEN });

const styles = StyleSheet.create({
  title: {
    marginHorizontal: Style.CARD_GAP,
    marginVertical: Style.GUTTER_SMALL,
    color: Style.GREY_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
  },
});
