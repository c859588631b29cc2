import { AdobeReduxActions } from './creators';
import { AdobeThunks } from './thunks';

export { AdobeActionTypes } from './creators';

export const AdobeActions = { ...AdobeReduxActions, ...AdobeThunks };
