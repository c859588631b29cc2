import defaultCard1 from '#/assets/images/card-positions/default-card-1.png';
import defaultCard2 from '#/assets/images/card-positions/default-card-2.png';
import defaultCard3 from '#/assets/images/card-positions/default-card-3.png';
import defaultCard4 from '#/assets/images/card-positions/default-card-4.png';
import defaultCard5 from '#/assets/images/card-positions/default-card-5.png';
import defaultCard6 from '#/assets/images/card-positions/default-card-6.png';
import defaultCard7 from '#/assets/images/card-positions/default-card-7.png';
import defaultCard8 from '#/assets/images/card-positions/default-card-8.png';
import defaultCard9 from '#/assets/images/card-positions/default-card-9.png';
import defaultCard10 from '#/assets/images/card-positions/default-card-10.png';
import posterCard1 from '#/assets/images/card-positions/poster-card-1.png';
import posterCard2 from '#/assets/images/card-positions/poster-card-2.png';
import posterCard3 from '#/assets/images/card-positions/poster-card-3.png';
import posterCard4 from '#/assets/images/card-positions/poster-card-4.png';
import posterCard5 from '#/assets/images/card-positions/poster-card-5.png';
import posterCard6 from '#/assets/images/card-positions/poster-card-6.png';
import posterCard7 from '#/assets/images/card-positions/poster-card-7.png';
import posterCard8 from '#/assets/images/card-positions/poster-card-8.png';
import posterCard9 from '#/assets/images/card-positions/poster-card-9.png';
import posterCard10 from '#/assets/images/card-positions/poster-card-10.png';

/** Rank number images for ranked rows, for default and poster cards. */
export const cardPositions = {
  CardPosition_1_DefaultCard: defaultCard1,
  CardPosition_2_DefaultCard: defaultCard2,
  CardPosition_3_DefaultCard: defaultCard3,
  CardPosition_4_DefaultCard: defaultCard4,
  CardPosition_5_DefaultCard: defaultCard5,
  CardPosition_6_DefaultCard: defaultCard6,
  CardPosition_7_DefaultCard: defaultCard7,
  CardPosition_8_DefaultCard: defaultCard8,
  CardPosition_9_DefaultCard: defaultCard9,
  CardPosition_10_DefaultCard: defaultCard10,
  CardPosition_1_PosterCard: posterCard1,
  CardPosition_2_PosterCard: posterCard2,
  CardPosition_3_PosterCard: posterCard3,
  CardPosition_4_PosterCard: posterCard4,
  CardPosition_5_PosterCard: posterCard5,
  CardPosition_6_PosterCard: posterCard6,
  CardPosition_7_PosterCard: posterCard7,
  CardPosition_8_PosterCard: posterCard8,
  CardPosition_9_PosterCard: posterCard9,
  CardPosition_10_PosterCard: posterCard10,
} as const;
