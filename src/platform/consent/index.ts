import type { LoadOneTrust } from './types';

// Not `import()`: the package ships raw TypeScript, which fails this project's compiler options.
export const loadOneTrust: LoadOneTrust = async () => require('react-native-onetrust-cmp').default;
