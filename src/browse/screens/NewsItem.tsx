import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import type { AppDispatch, RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { ContentLoader } from '#/components/ContentLoader';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Markdown } from '#/components/markdown/Markdown';
import type { ContentId } from '#/content/types';
import { NewsItemActions } from '#/flows/newsItem/actions';
import type { NewsArticle } from '#/flows/newsItem/types';
import { LABELS } from '#/labels/LABELS';
import { usePageTitle } from '#/platform/pageTitle';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { ContentDescription } from '../collections/ContentDescription';
import { ParallaxWrapper } from '../collections/ParallaxWrapper';
import { useFirstFetch } from '../useFirstFetch';
import { useOwnRecord } from '../useOwnRecord';
import { prepareArticleBody } from './prepareArticleBody';

interface NewsItemProps {
  componentId: string;
  feedName: string;
  itemId: ContentId;
}

/** The text's top offset, as a fraction of the window height. */
const TEXT_START = isTablet ? 0.5 : 0.25;

function Article({ componentId, article }: { componentId: string; article: NewsArticle }) {
  const fonts = useRealm()?.theme.fonts;
  const { height } = useWindowDimensions();
  const { title, description, body, thumbnailUrl } = article;
  usePageTitle(title);
  return (
    <ParallaxWrapper image={thumbnailUrl}>
      <View
        style={[
          styles.column,
          { maxWidth: Style.MAX_TABLET_CONTENT_WIDTH, paddingTop: height * TEXT_START },
        ]}
      >
        <QORText
          allowTextTransform
          ellipsizeMode="tail"
          numberOfLines={3}
          role="heading"
          style={[styles.title, { fontFamily: fonts?.primaryName }]}
        >
          {title}
        </QORText>
        <ContentDescription bodyText={description} componentId={componentId} ellipsise={false} />
        {!!body && (
          <Markdown
            componentId={componentId}
            // Articles are long-form reading, so they override the default paragraph style.
            style={{
              body: { ...styles.body, fontFamily: fonts?.secondaryName },
              heading2: { ...styles.heading, fontFamily: fonts?.primaryName },
              paragraph: { ...styles.paragraph, fontFamily: fonts?.secondaryName },
            }}
          >
            {prepareArticleBody(body)}
          </Markdown>
        )}
      </View>
    </ParallaxWrapper>
  );
}

function NewsItemPage({ componentId, feedName, itemId }: NewsItemProps) {
  const dispatch = useDispatch<AppDispatch>();
  const { data, isFetching, error } = useSelector((state: RootState) => state.newsItem);
  const isLoaded = String(data.id) === String(itemId) && !isFetching && !error;
  const [article, fetch] = useOwnRecord({
    componentId,
    name: 'newsItem',
    request: `${feedName}/${itemId}`,
    stored: isLoaded ? data : undefined,
    fetch: () => dispatch(NewsItemActions.fetchRequest({ feedName, itemId })),
  });
  const hasRequested = useFirstFetch(fetch);

  return (
    <ContentLoader
      data={article}
      isLoading={!article && (isFetching || !hasRequested)}
      noResults={{ title: LABELS.sorrySomethingWentWrong, action: fetch }}
    >
      {article && <Article article={article} componentId={componentId} />}
    </ContentLoader>
  );
}

export const NewsItem = withScreenWrapper(NewsItemPage, { testID: TestIDs.NEWS_ITEM_SCREEN });

const styles = StyleSheet.create({
  column: {
    width: '100%',
    alignSelf: 'center',
    paddingHorizontal: isTablet ? 0 : Style.CONTENT_PADDING,
    paddingBottom: Style.CONTENT_PADDING,
  },
  title: {
    marginBottom: Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_TITLE,
  },
  // The default is larger than the article's title.
  heading: { marginBottom: Style.GUTTER_SMALL, fontSize: Style.FONT_SIZE_TITLE },
  body: { color: Style.TEXT_COLOR, fontSize: Style.FONT_SIZE, lineHeight: 1.4 * Style.FONT_SIZE },
  paragraph: {
    marginBottom: Style.GUTTER,
    color: Style.TEXT_COLOR,
    fontSize: Style.FONT_SIZE,
    lineHeight: 1.6 * Style.FONT_SIZE,
  },
});
