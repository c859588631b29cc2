import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { ContentSection, Endpoints } from '#/content/vocabulary';
import { LABELS } from '#/labels/LABELS';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { SectionList } from '../rows/SectionList';

function FavouritesPage({ componentId }: { componentId: string }) {
  return (
    <SectionList
      adConfig={{ iuLevelFour: Screens.FAVOURITES }}
      componentId={componentId}
      enableRefresh
      endpoint={Endpoints.FAVOURITE}
      noResults={{
        // Favourites are added elsewhere, so Retry wouldn't help.
        action: undefined,
        title: LABELS.noResultsFavourites,
        description: LABELS.noResultsFavouritesDescription,
        icon: 'StarOutlined',
      }}
      resultPerPage={Style.RESULTS_PER_BUCKET}
      section={ContentSection.FAVOURITE}
    />
  );
}

export const Favourites = withScreenWrapper(FavouritesPage, {
  testID: TestIDs.FAVOURITE_SCREEN,
  topbarOpaque: true,
});
