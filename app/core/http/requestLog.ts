/** One record of the server's event log. */
export interface LogRecord {
  /** "1" a screen that failed to draw, "3" a request that got no answer. */
  messageType: string;
  messageTime: number;
  message: string;
}

/** A request as far as it was built when it failed. */
export interface SentRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  data?: object;
  responseType?: string;
}

const MASK = '***';

/** Members of request bodies that never reach the log. */
const secretMembers: { path: string; isSecret: (member: string) => boolean }[] = [
  { path: 'org/v640/account/stall/list', isSecret: (member) => member === 'code' },
  { path: 'v720/login', isSecret: (member) => member === 'code' },
  { path: 'vrnUser/pwd/update', isSecret: () => true },
];

/** SMS codes that travel in the address. */
const secretsInAddress = [
  /(vrnUser\/disableStall\/[^/]*\/)[^/?]+/,
  /(employ\/v640\/enable\/.*[?&]code=)[^&]+/,
];

function maskBody(url: string, data: object): object {
  const secret = secretMembers.find(({ path }) => url.endsWith(path));
  if (!secret) return data;
  return Object.fromEntries(
    Object.entries(data).map(([member, value]) => [member, secret.isSecret(member) ? MASK : value]),
  );
}

/** The log record of a request without an answer, free of the access token, SMS codes and passwords. */
export function createRequestLog({ method, url, headers = {}, data, responseType }: SentRequest): LogRecord {
  const { accessToken: _, ...loggedHeaders } = headers;
  const config = {
    method,
    url: secretsInAddress.reduce((address, secret) => address.replace(secret, `$1${MASK}`), url),
    headers: loggedHeaders,
    data: data && maskBody(url, data),
    responseType,
  };
  return { messageType: '3', messageTime: Date.now(), message: JSON.stringify({ config }) };
}
