/*
 * Puts the backend, the hosted pages, the built app and the demo's printer and push controls
 * behind one local HTTP server. Each request goes down a fixed chain: backend paths, the controls,
 * uploaded files, the two folders, then 404. The first that matches answers, so the order decides
 * between equal names.
 */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { getRequestListener } from '@hono/node-server';
import type { Backend } from './createBackend';
import { answerPush } from './messages/pushes';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
};
const pagesFolder = join(__dirname, 'pages');

export interface Server {
  address: string;
  close: () => Promise<void>;
}

/** Serves the backend and the built browser app from one address, reachable from this machine only. */
export function startServer(backend: Backend, webFolder: string, port: number): Promise<Server> {
  const answer = async (request: Request): Promise<Response> => {
    // A single name with a hyphen and no dot, such as /user-terms, goes to the backend;
    // /app-main.js goes on to the files.
    const { pathname } = new URL(request.url);
    // Files have an ending; hosted pages have none.
    if (/^\/(vrn-|[a-z0-9]+-[a-z0-9-]+$)/.test(pathname)) return backend.fetch(request);
    if (pathname === '/printed') return backend.state.netPrinter.stream();
    if (pathname === '/printer' && request.method === 'PUT') {
      backend.state.netPrinter.isOn = (await request.text()) === 'on';
      return new Response(null, { status: 204 });
    }
    if (pathname === '/push' && request.method === 'POST') return answerPush(backend.state, request);
    const uploaded = backend.state.files.get(pathname.slice(1));
    // Always as a picture: a page that somebody uploads as one must not run beside the app.
    if (uploaded) return new Response(uploaded, { headers: { 'Content-Type': types['.jpg'] } });
    // `file` gives undefined for what it can't read, which lets the next folder try. Only the
    // hosted pages are served in parts.
    return (
      (await file(pagesFolder, pathname === '/' ? '/frame.html' : pathname, request.headers.get('Range'))) ??
      (await file(webFolder, pathname)) ??
      new Response('Not found', { status: 404 })
    );
  };
  const server = createServer(getRequestListener(answer));
  return new Promise((resolve, reject) => {
    // A taken port is reported as an event and not thrown; without this the promise would never
    // reject for it.
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const bound = server.address();
      // With port 0 the system picks one, so the address is built from what was really bound.
      const actual = typeof bound === 'object' && bound ? bound.port : port;
      resolve({
        address: `http://127.0.0.1:${actual}`,
        close: () =>
          new Promise((done) => {
            server.close(() => done());
            // `close` alone waits for open connections, and a kept-alive one or a running stream
            // could hold it up.
            server.closeAllConnections();
          }),
      });
    });
  });
}

/** Players of films ask for one part after another. */
function partOf(body: Buffer, range: string): { part: Buffer; place: string } | undefined {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  // A start behind the end, or a form like bytes=-500, gives undefined, and the whole file is sent
  // with 200.
  if (first === undefined || Number(first) >= body.length) return undefined;
  // For 1000 bytes, bytes=200- ends at 999 and is told as 200-999/1000. The end is inclusive,
  // hence the + 1 for `subarray`.
  const end = Math.min(last ? Number(last) : Infinity, body.length - 1);
  return { part: body.subarray(Number(first), end + 1), place: `bytes ${first}-${end}/${body.length}` };
}

async function file(folder: string, pathname: string, range?: string | null): Promise<Response | undefined> {
  const path = normalize(join(folder, decodeURIComponent(pathname)));
  // Decoded and normalized first, so that dots leading out of the folder are resolved before this
  // test. The separator keeps out a neighbour whose name merely begins alike.
  if (!path.startsWith(folder + sep)) return undefined;
  const body = await readFile(path).catch(() => undefined);
  if (!body) return undefined;
  const wanted = range ? partOf(body, range) : undefined;
  // A name with 32 hex digits may be cached for a year, so changed content needs a new name.
  // Others are checked again each time.
  const hashed = /-[0-9a-f]{32}\.|\.[0-9a-f]{32}\./.test(path);
  return new Response(new Uint8Array(wanted?.part ?? body), {
    status: wanted ? 206 : 200,
    headers: {
      ...(extname(path) === '.mp4' && { 'Accept-Ranges': 'bytes' }),
      ...(wanted && { 'Content-Range': wanted.place }),
      'Content-Type': types[extname(path)] ?? 'application/octet-stream',
      'Cache-Control': hashed ? 'max-age=31536000, immutable' : 'no-cache',
    },
  });
}
