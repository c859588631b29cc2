/** Sets query parameters and leaves the rest of the URL exactly as it is. */
export function addQueryParams(url: string, params: Map<string, string>): string {
  if (!params.size) return url;
  const added = new Map([...params].map(pair => pair.map(encodeURIComponent) as [string, string]));
  const [beforeFragment = '', ...fragment] = url.split('#');
  const [base = '', ...query] = beforeFragment.split('?');
  const kept = query
    .join('?')
    .split('&')
    .filter(pair => pair && !added.has(pair.split('=')[0] ?? ''));
  const pairs = [...kept, ...[...added].map(pair => pair.join('='))];
  return [`${base}?${pairs.join('&')}`, ...fragment].join('#');
}
