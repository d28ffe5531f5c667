import { httpClient } from '../core/http/httpClient';

export interface Answer {
  code?: number;
  msg?: string;
  data?: unknown;
}

type Sent<Body> = [url: string, method: string, body: Body, options: object];

/** For tests that play the backend: they read what is sent and say what comes back. The client tells of failures itself. */
export const spyOnRequests = <Body = object>() =>
  // The real function lets each caller name the type of its answer, which no stand-in can promise.
  jest.spyOn(httpClient, 'send') as unknown as jest.SpyInstance<Promise<Answer>, Sent<Body>>;
