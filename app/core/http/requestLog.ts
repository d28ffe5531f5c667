/** One record of the server's event log. */
export interface LogRecord {
  /** "1" a screen that failed to draw, "3" a request that got no answer. */
  messageType: '1' | '3';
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

const maskBody = (data: object, isSecret: (member: string) => boolean) =>
  Object.fromEntries(
    Object.entries(data).map(([member, value]) => [member, isSecret(member) ? MASK : value]),
  );

/** The log record of a request without an answer, free of the access token, SMS codes and passwords. */
export function createRequestLog({ method, url, headers = {}, data, responseType }: SentRequest): LogRecord {
  const { accessToken: _, ...loggedHeaders } = headers;
  const secret = secretMembers.find(({ path }) => url.endsWith(path));
  const config = {
    method,
    url: secretsInAddress.reduce((address, part) => address.replace(part, `$1${MASK}`), url),
    // The signature is a digest of the body: a short code could be found again by trying them all.
    headers: secret ? { ...loggedHeaders, xsign: MASK } : loggedHeaders,
    data: data && secret ? maskBody(data, secret.isSecret) : data,
    responseType,
  };
  return { messageType: '3', messageTime: Date.now(), message: JSON.stringify({ config }) };
}
