/*
 * Answers the app's HTTP requests from one state object that lives as long as the backend. A
 * request passes the CORS step, then goes to the cloud printing routes, a hosted page or an
 * endpoint. For an endpoint, readCall checks headers, signature and session and gathers everything
 * into a Call; the right is checked next, overdue shifts are closed, and only then does the
 * endpoint answer. Whatever throws on the way ends in the error handler, which turns it into a
 * reply with a code and a message.
 */
import { Hono } from 'hono';
import { signForParams } from '@/core/http/signForParams';
import { type Call, requireRight } from './call';
import { sellEarlier } from './demo/sales';
import { endpoints } from './endpoints';
import { answerHostedPage } from './hosted/answerHostedPage';
import { cloudService } from './printing/cloudService';
import { badInput, encryptData, envelope, type JsonRecord, Refusal } from './protocol';
import { roughen } from './rough/roughen';
import { type Found, findEndpoint } from './routing';
import { closeOverdueShifts } from './shifts/handOver';
import type { StallSize } from './state';
import { type BackendState, createState, type Session } from './state';

export interface BackendOptions extends StallSize {
  now?: () => number;
  /** Told of everything an operator would like to see: SMS codes, refusals. */
  log?: (line: string) => void;
  /** Sends what may be absent as null, empty or not at all, in turn. Each number begins with another turn. */
  rough?: number;
}

export interface Backend {
  fetch: (request: Request) => Response | Promise<Response>;
  state: BackendState;
}

const corsHeaders = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE, OPTIONS',
  'Access-Control-Allow-Headers':
    'Content-Type, appType, appBrand, xsign, versionCode, accessToken, time, idempotentToken',
  'Access-Control-Max-Age': '600',
};

/**
 * Stands in as the session of endpoints that are called before login, so a Call has a session in
 * any case.
 */
const nobody: Session = { token: '', personId: 0, stallId: 0, expires: 0 };
const requiredHeaders = ['appType', 'appBrand', 'xsign', 'versionCode', 'time'];

export function createBackend(options: BackendOptions = {}): Backend {
  const { now = Date.now, log = () => {} } = options;
  const { goods, buyers, orders = 0 } = options;
  const state = createState({ goods, buyers, orders }, log);
  // Without orders the hook stays unset, and new books start with no earlier sales from here.
  if (orders > 0) {
    state.onNewBooks = (stallId, openedAt) => sellEarlier(state, stallId, openedAt, orders);
  }
  const app = new Hono();

  // Preflight requests end here and reach no route. Hono handles a thrown error inside next, so
  // refusals get these headers as well and a browser lets the app read them.
  app.use('*', async (context, next) => {
    if (context.req.method === 'OPTIONS') return new Response(null, { status: 204, headers: corsHeaders });
    await next();
    for (const [name, value] of Object.entries(corsHeaders)) context.res.headers.set(name, value);
    context.res.headers.set('Cache-Control', 'no-store');
  });

  app.onError((error) => {
    // Other errors are wrapped as a 500 so that the app still gets its usual reply shape. Their
    // stack goes to the log only.
    const refusal = error instanceof Refusal ? error : new Refusal(500, `演示后端出错：${error.message}`);
    if (!(error instanceof Refusal)) log(error.stack ?? error.message);
    return Response.json(
      { code: refusal.code, msg: refusal.message, data: refusal.data },
      { status: refusal.status },
    );
  });

  app.route('/vrn-cloud-print', cloudService(state));

  // Matches a single lowercase segment with a hyphen in it, such as advertisement-collection-form.
  // It has to be registered before the catch-all below, because Hono tries routes in the order of
  // their registration.
  app.on(['GET', 'POST'], '/:path{[a-z0-9]+-[a-z0-9-]+}', async (context) => {
    const { raw } = context.req;
    const query = Object.fromEntries(new URL(raw.url).searchParams);
    const isPost = raw.method === 'POST';
    const call: Call = {
      state,
      now: now(),
      session: requireSession(state, query.accessToken || query.token, now()),
      body: isPost ? parseBody(await raw.text()) : {},
      query,
      segments: [],
      idempotentToken: '',
      origin: new URL(raw.url).origin,
    };
    // Done before answering, so that the answer already finds overdue shifts closed.
    closeOverdueShifts(call);
    return answerHostedPage(context.req.param('path'), isPost, call);
  });

  app.all('*', async (context) => {
    const found = findEndpoint(endpoints, context.req.raw);
    if (!found) {
      const message = `演示后端没有这个接口：${context.req.method} ${context.req.path}`;
      log(message);
      throw new Refusal(501, message);
    }
    const call = await readCall(context.req.raw, found, state, now());
    requireRight(call, found.endpoint.right);
    closeOverdueShifts(call);
    const answer = await found.endpoint.answer(call);
    // An endpoint that builds its own Response is passed on as it is, without envelope or
    // encryption.
    if (answer instanceof Response) return answer;
    // Compared with undefined because 0 is a valid number to begin with. It must happen before
    // encryption, which leaves no fields to alter.
    const data = options.rough === undefined ? answer : roughen(answer, options.rough);
    const reply = envelope(found.endpoint.encrypted ? encryptData(data) : data);
    // Data that is null is left out by backends that leave out what they may.
    return Response.json(
      options.rough !== undefined && reply.data === null ? { ...reply, data: undefined } : reply,
    );
  });

  return { fetch: (request) => app.fetch(request), state };
}

async function readCall(
  request: Request,
  { endpoint, segments }: Found,
  state: BackendState,
  now: number,
): Promise<Call> {
  const missing = requiredHeaders.filter((name) => !request.headers.get(name));
  if (missing.length > 0 && !endpoint.isOpenedByAddress) throw badInput(`缺少请求头 ${missing.join(', ')}`);
  const { searchParams, origin } = new URL(request.url);
  const query = Object.fromEntries(searchParams);
  const isUpload = request.headers.get('Content-Type')?.startsWith('multipart/form-data') ?? false;
  const hasBody = request.method === 'POST' || request.method === 'PUT';
  // The body of a request can be read only once, so an upload is read as a form and never as text.
  const file = isUpload ? await readFile(request) : undefined;
  const body = hasBody && !isUpload ? parseBody(await request.text()) : {};
  // POST and PUT are signed over their body, the others over their query. The body of an upload
  // counts as an empty record here.
  if (!endpoint.isOpenedByAddress) checkSignature(request, isUpload, hasBody ? body : query);
  // A request opened by its address can't set headers, so its token comes from the query.
  const token = endpoint.isOpenedByAddress ? query.accessToken : request.headers.get('accessToken');
  return {
    state,
    now,
    session: endpoint.right === 'beforeLogin' ? nobody : requireSession(state, token, now),
    body,
    query,
    segments,
    idempotentToken: request.headers.get('idempotentToken') ?? '',
    origin,
    file,
  };
}

async function readFile(request: Request): Promise<Blob | undefined> {
  // React Native's global types know no `get` on a form; the server's own forms have it.
  const form = (await request.formData()) as unknown as { get(name: string): unknown };
  const file = form.get('file');
  // A plain text field named file comes as a string and counts as no file.
  return file instanceof Blob ? file : undefined;
}

/**
 * An empty body counts as an empty record. Arrays, null and bare values are valid JSON but are
 * refused, since the endpoints read fields by name.
 */
function parseBody(source: string): JsonRecord {
  try {
    const body: unknown = JSON.parse(source || '{}');
    if (typeof body === 'object' && body !== null && !Array.isArray(body)) return body as JsonRecord;
  } catch {
    // Falls through to the refusal: text that isn't JSON is refused like JSON that isn't a record.
  }
  throw badInput('请求内容不是有效的 JSON');
}

function checkSignature(request: Request, isUpload: boolean, params: JsonRecord) {
  const method = isUpload ? 'upload' : request.method.toLowerCase();
  // True or undefined, but not false: without a query the option counts as not given.
  const paramGet = new URL(request.url).search !== '' || undefined;
  if (request.headers.get('xsign') !== signForParams(params, method, { paramGet })) {
    throw new Refusal(10002, '签名错误');
  }
}

function requireSession(state: BackendState, token: string | null | undefined, now: number): Session {
  const session = state.sessions.get(token ?? '');
  // A session ends at the very moment of its expiry, not one millisecond later.
  if (!session || session.expires <= now) throw new Refusal(401, '登录已失效，请重新登录', 401);
  return session;
}
