import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { appContext } from '@/core/context/appContext';
import { httpRequest } from '@/core/http/httpRequest';
import { endpoints } from '../backend/endpoints';
import { findEndpoint } from '../backend/routing';

const app = join(__dirname, '..', 'app');
const files = readdirSync(app, { recursive: true, encoding: 'utf8' })
  .filter((path) => /\.tsx?$/.test(path) && !/\.test\.tsx?$/.test(path))
  .map((path) => ({
    isTable: /^core.api.\w+Api\.ts$/.test(path),
    text: readFileSync(join(app, path), 'utf8'),
  }));
const callers = files.filter(({ isTable }) => !isTable).map(({ text }) => text);

type Send = (path: string, params: object) => Promise<unknown>;
const requests: Readonly<Record<string, unknown>> = httpRequest;

/** Every call in a text, as `[method, path]`; what a path gets from its caller is a 1. */
const callsIn = (text: string): [string, string][] =>
  [...text.matchAll(/httpRequest\s*\.(\w+)(?:<[^(]*>)?\(\s*[`']([^`']+)[`']/g)].map(([, method, path]) => [
    method,
    path.replace(/\$\{[^}]*\}/g, '1'),
  ]);

/** An endpoint in the tables counts once somebody calls it by its name. */
const called = files.flatMap(({ isTable, text }) =>
  isTable
    ? text.split(/\n {2}(?=\w+[:(])/).flatMap((entry) => {
        const name = /^\w+/.exec(entry)?.[0];
        return callers.some((caller) => new RegExp(`apiService\\s*\\.${name}\\b`).test(caller))
          ? callsIn(entry)
          : [];
      })
    : callsIn(text),
);

test('the stand-in backend knows every endpoint that the app calls', async () => {
  const unknown: string[] = [];
  let asked = 0;
  appContext.appBaseConfigInfo.envName = 'local';
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    asked += 1;
    // Some get an id behind their path.
    const [request, withId] = ['', '/1'].map((id) => new Request(`${input}${id}`, { method: init?.method }));
    if (!findEndpoint(endpoints, request) && !findEndpoint(endpoints, withId))
      unknown.push(`${request.method} ${new URL(request.url).pathname}`);
    return Response.json({ code: 500, msg: '' });
  });
  for (const [method, path] of called) {
    await (requests[method] as Send)(path, method.endsWith('Upload') ? new FormData() : {});
  }
  expect(asked).toBeGreaterThan(150);
  // No screen changes a password: people log in with an SMS code.
  expect(unknown).toEqual(['POST /vrn-integrationApp/vrnUser/pwd/update']);
});
