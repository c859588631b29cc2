/** Matches field names by suffix, as in "refreshToken" or "parentalPin". */
const SECRET_FIELD = /(^authorization|tokens?|password\w*|pin|secret)$/i;
const TOKEN = /\beyJ[\w=-]+\.[\w=-]+\.[\w=-]*/g;
/** Deep links can carry credentials too. */
const LINK_SECRET = /([?&#](?:code|password|pin|secret|\w*token)=)[^&#\s"]+/gi;
/** The rest of a sign-in link's query identifies the user. */
const SIGN_IN_QUERY = /(\b(?:directLogin|login|signup|resetpwd)(?:\/[^?\s"]*)?\?)[^\s"]+/g;
const DEPTH = 5;

/** Returns a deep copy with tokens, passwords and PINs redacted, safe to send off the device. */
export function hideSecrets<Value>(value: Value, depth?: number): Value;
export function hideSecrets(value: unknown, depth = DEPTH): unknown {
  if (typeof value === 'string') {
    return value
      .replace(TOKEN, '[token]')
      .replace(LINK_SECRET, '$1[hidden]')
      .replace(SIGN_IN_QUERY, '$1[hidden]');
  }
  if (typeof value !== 'object' || value === null) return value;
  if (depth === 0) return '[…]';
  if (Array.isArray(value)) return value.map(entry => hideSecrets(entry, depth - 1));
  const { name, message, stack } = value instanceof Error ? value : {};
  const fields = { ...(value instanceof Error ? { name, message, stack } : {}), ...value };
  return Object.fromEntries(
    Object.entries(fields).map(([field, content]) => [
      field,
      content && SECRET_FIELD.test(field) ? '[hidden]' : hideSecrets(content, depth - 1),
    ]),
  );
}
