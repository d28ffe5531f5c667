import { addLog } from '../api/addLog';

/** Enters a screen that failed to draw in the server's event log. */
export function reportFailure(error: unknown): void {
  const message = error instanceof Error ? (error.stack ?? error.message) : String(error);
  void addLog({ messageType: '1', messageTime: Date.now(), message });
}
