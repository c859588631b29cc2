import { takePage } from '../http/paging';
import type { Caller } from '../http/ServiceEnv';
import { translate } from '../labels/translate';
import { action, button, element, MUTED, text } from './elements';
import type { Review } from './Reviews';

export const MAX_COMMENT_LENGTH = 500;
const PAGE_SIZE = 5;

export function getReviewList(
  { language, origin }: Caller,
  videoId: number,
  reviews: Review[],
  lastSeen?: string,
) {
  const { items, paging } = takePage(reviews, ({ id }) => id, PAGE_SIZE, lastSeen);
  const url = `${origin}/api/v1/view/reviews/${videoId}?lastSeen=${paging.lastSeen}`;
  return element('groupList', {
    groups: items.map(({ comment, ...review }) =>
      element('reviewCard', {
        review,
        isFirstReview: review.id === reviews[0]?.id,
        fontSizeMultiplier: 1.1,
        feedback: text(translate(language, comment), { size: 1.15, color: MUTED }),
      }),
    ),
    actions: paging.moreDataAvailable ? { next: action('REVIEWCARD_PAGE_NEXT', { url }) } : {},
  });
}

export function getReviewForm({ language, origin }: Caller, contentId: number) {
  const submit = action('REVIEW_FORM_SUBMIT', {
    url: `${origin}/api/v1/reviews`,
    metadata: { contentId },
  });
  const tooShort = { minLength: { length: 3, errorMsg: translate(language, 'reviewTooShort') } };
  return element('reviewForm', {
    hideAfterSubmit: true,
    maxCommentLength: MAX_COMMENT_LENGTH,
    toggleButton: button('secondary', 'writeReview', action('TOGGLE_REVIEW_FORM', {})),
    buttonActions: element('buttonList', { buttons: [button('primary', 'reviewSubmit', submit)] }),
    formComponentsProps: {
      formContainer: { style: { padding: 0, borderWidth: 0, gap: 20 } },
      usernameInput: {
        label: translate(language, 'reviewName'),
        testID: 'review-name',
        maxLength: 30,
        validator: tooShort,
      },
      commentInput: {
        label: translate(language, 'reviewComment'),
        testID: 'review-comment',
        multiline: true,
        numberOfLines: 8,
        validator: tooShort,
      },
      ratingInput: {
        label: translate(language, 'reviewRating'),
        validator: { lessThan: { limit: 1, errorMsg: translate(language, 'reviewRatingMissing') } },
      },
    },
  });
}
