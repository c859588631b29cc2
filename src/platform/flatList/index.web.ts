import { FlatList, VirtualizedList } from 'react-native';

/**
 * On web, lists add a blocking wheel listener to support inverted lists, which this app doesn't
 * use. It would make every wheel scroll wait for JavaScript.
 */
Object.assign(VirtualizedList.prototype, { setupWebWheelHandler: () => undefined });

export { FlatList };
