import { httpClient } from '../http/httpClient';
import { httpRequest } from '../http/httpRequest';
import type { LogRecord } from '../http/requestLog';

/** Adds a record to the server's event log. */
export const addLog = (record: LogRecord) =>
  httpRequest.sassPostWithoutChange<unknown>('app/log/add', record, true);

httpClient.sendLog = addLog;
