import { FlatList, VirtualizedList } from 'react-native';

/**
 * For the sake of lists that begin at their end, which this application has none of, a browser's
 * lists ask to be told of the mouse wheel first. Each turn of it would wait for the script.
 */
Object.assign(VirtualizedList.prototype, { setupWebWheelHandler: () => undefined });

export { FlatList };
