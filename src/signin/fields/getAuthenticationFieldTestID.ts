import { TestIDs } from '#/base/TestIDs';

export const getAuthenticationFieldTestID = (fieldName: string): string =>
  `${TestIDs.FORM_PREFIX}_${fieldName.toUpperCase()}`;
