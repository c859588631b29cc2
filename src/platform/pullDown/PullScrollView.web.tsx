/** In a page the view itself looks whether a list under the finger is at its top. */
export { ScrollView as PullScrollView } from 'react-native';
