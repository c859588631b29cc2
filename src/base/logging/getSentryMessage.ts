import { isHttpError, isJSError } from './errors';

interface FailedRequest {
  response?: { url?: string };
  parsedData?: unknown;
  messages?: unknown[];
  code?: unknown;
  status?: unknown;
}

function join(parts: unknown[]): string {
  return parts
    .filter(Boolean)
    .map(part => `${part}:`)
    .join('');
}

function describeResponse({ response, messages, code, status }: FailedRequest): string {
  const numbers = code || status ? `[${code}, ${status}]` : '';
  const url = response?.url ? ` - ${response.url.split('?')[0]}` : '';
  return `HttpError:${numbers} ${messages?.[0]}${url}`;
}

/** Builds the report title so that similar failures are grouped together. */
export function getSentryMessage(message: string | undefined, extra: unknown): string | undefined {
  if (isJSError(extra)) {
    const error = extra as { name?: unknown; message?: unknown };
    return join(['JSError', message, error.name, error.message]);
  }
  if (!isHttpError(extra)) return message;
  const failure = extra as FailedRequest;
  if (isJSError(failure.response)) {
    return join(['HttpJSError', message, Reflect.get(failure.response, 'message')]);
  }
  if (typeof failure.parsedData === 'string') return join(['HttpError:NonJsonResponse', message]);
  return describeResponse(failure);
}
