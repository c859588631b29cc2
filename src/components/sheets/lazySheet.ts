import { createElement } from 'react';
import { View } from 'react-native';
import { Loader } from '../Loader';
import { lazyView } from '../lazy/lazyView';

const loader = createElement(View, { style: { height: 200 } }, createElement(Loader));

/** A sheet's body from the feature chunk, for a `.web` file. */
export const lazySheet: typeof lazyView = name => lazyView(name, loader);
