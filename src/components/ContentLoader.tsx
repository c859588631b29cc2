import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Loader } from './Loader';
import { NoResults, type NoResultsProps } from './NoResults';

interface ContentLoaderProps {
  /** Defaults to true. */
  isLoading?: boolean;
  /** The loaded data; an empty array counts as no data. */
  data?: unknown;
  noResults?: NoResultsProps;
  loaderStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Renders a loader, then the children or the empty state. */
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
