/** On web `PullDown` itself checks whether the touched list is at the top. */
export { ScrollView as PullScrollView } from 'react-native';
