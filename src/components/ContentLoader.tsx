import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Loader } from './Loader';
import { NoResults, type NoResultsProps } from './NoResults';

interface ContentLoaderProps {
  /** On when absent. */
  isLoading?: boolean;
  /** What the content is made of; an empty list counts as nothing. */
  data?: unknown;
  noResults?: NoResultsProps;
  loaderStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows that something is on its way, then it, or that there is nothing. */
export function ContentLoader({
  isLoading = true,
  data = false,
  noResults,
  loaderStyle,
  children,
}: ContentLoaderProps) {
  if (isLoading) return <Loader style={[{ zIndex: -1 }, loaderStyle]} />;
  const hasData = Array.isArray(data) ? data.length > 0 : Boolean(data);
  return hasData ? children : <NoResults {...noResults} />;
}
