import dayjs from 'dayjs';

// Backends that grew over the years send nothing as null, as an empty text or not at all, numbers and times as texts, and a
// null in a list where a record got lost. For tests that nobody tells these forms apart.

/** What a field is sent as; undefined leaves it out. */
export type ReplyForm = (value: unknown, name: string) => unknown;

/** They are always there, also where there is nothing else to tell, and so are the rights of whoever is logged in. */
const isNeeded = (name: string) =>
  /(^id|Id|ID|Uid|uuid|No|Key|code|Code|CodeList|packKind|[tT]ype|Method)$/.test(name);

/** Without all that isn't needed. An empty list is never sent as a text. */
const withNothingAs =
  (nothing: unknown): ReplyForm =>
  (value, name) => {
    const isFull = typeof value === 'object' && value !== null && Object.keys(value).length > 0;
    if (isFull || isNeeded(name)) return value;
    return nothing === '' && Array.isArray(value) ? value : nothing;
  };

/** With the first of these the reply lacks all that it may lack; the others have to come to the same. */
export const bareForms = [undefined, null, ''].map(withNothingAs);

/** They say the same as the reply itself. */
export const fullForms: readonly ReplyForm[] = [
  (value) => (typeof value === 'number' ? String(value) : value),
  (value) => (Array.isArray(value) ? [null, ...value, null] : value),
  (value, name) =>
    typeof value === 'number' && value > 1e12 && /time|date/i.test(name)
      ? dayjs(value).format('YYYY-MM-DD HH:mm:ss')
      : value,
];

/** No user should read these. */
export const isGarbage = (text: string): boolean =>
  /undefined|null|NaN|\[object|Invalid|页面出错了/.test(text);

function reshape(value: unknown, form: ReplyForm): unknown {
  if (Array.isArray(value)) return value.map((entry) => reshape(entry, form));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, form(reshape(member, form), name)]),
  );
}

/** For the counter that was opened last. The result chooses the form of all replies from then on; none by itself. */
export function reshapeReplies(): (form?: ReplyForm) => void {
  let chosen: ReplyForm | undefined;
  const network = jest.mocked(fetch);
  const answer = network.getMockImplementation() as typeof fetch;
  network.mockImplementation(async (...request) => {
    const response = await answer(...request);
    if (!chosen || !response.headers.get('Content-Type')?.includes('json')) return response;
    const { data, ...reply } = await response.json();
    return Response.json({ ...reply, ...(reshape({ data }, chosen) as object) });
  });
  return (form) => {
    chosen = form;
  };
}
