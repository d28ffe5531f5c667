export interface Sent {
  method: string;
  headers: Record<string, string>;
  body?: string | FormData;
  signal: AbortSignal;
}

export interface Answer {
  ok: boolean;
  status: number;
  /** Bytes only when they were asked for and the answer is a good one. */
  body: string | ArrayBuffer;
}

/** Sends a request and takes the whole answer, whatever its status. Rejects when none comes. */
export async function exchange(address: string, sent: Sent, bytes: boolean): Promise<Answer> {
  const response = await fetch(address, sent);
  const { ok, status } = response;
  return { ok, status, body: await (bytes && ok ? response.arrayBuffer() : response.text()) };
}
