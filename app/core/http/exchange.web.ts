import type { Answer, Sent } from './exchange';

/**
 * Sends a request and takes the whole answer, whatever its status. Rejects when none comes.
 *
 * `fetch` hands an answer on in many small steps, which takes slow phones longer for the goods of a large stall.
 */
export const exchange = (
  address: string,
  { method, headers, body, signal }: Sent,
  bytes: boolean,
): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    request.responseType = 'arraybuffer';
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.onload = () => {
      const { status } = request;
      const response: ArrayBuffer = request.response;
      const ok = status >= 200 && status < 300;
      resolve({ ok, status, body: bytes && ok ? response : new TextDecoder().decode(response) });
    };
    request.onerror = () => reject(new Error('No answer'));
    request.onabort = request.onerror;
    signal.addEventListener('abort', () => request.abort());
    request.send(body);
  });
