export { UserProfileSelectorList as LazyUserProfileSelectorList } from './UserProfileSelectorList';
