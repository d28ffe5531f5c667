/*
 * Takes signed requests over HTTP, either to print a template (PJDY) or to ask how a printer is
 * (ZTCX), and answers each with a state code. The checks run from the signature over the printer
 * to the content, and the first that fails decides the answer. What passes them is laid out as
 * rows and printed on the backend's shared net printer.
 */
import { createHash, timingSafeEqual } from 'node:crypto';
import { Hono } from 'hono';
import { settings } from '@/core/settings';
import type { BackendState } from '../state';
import { isTemplate, layOutTemplate } from './layOutTemplate';
import { printRows } from './printRows';

// Stands in for the service that the stalls' cloud printers are registered with. It belongs to somebody else: its
// requests carry no login, but a signature of its own, and its answers are bare states.

const CLOUD_PRINTER = 3;
const MOST_COPIES = 9;

const state = {
  printed: '0000',
  notAuthorised: '0010',
  unknownTemplate: '0100',
  badContent: '0110',
  unknownPrinter: '0120',
  ready: '0200',
  offline: '0210',
  failed: '9000',
} as const;

interface CloudRequest {
  appid?: unknown;
  timestamp?: unknown;
  signature?: unknown;
  content?: { pid?: unknown; printid?: unknown; tmpcode?: unknown; paras?: unknown; copies?: unknown };
}

/**
 * The command is part of the signed text, so a signature made for ZTCX doesn't fit PJDY.
 */
function isSigned(command: string, { appid, timestamp, signature }: CloudRequest): boolean {
  const { tavoCloudAppid, tavoCloudAppKey } = settings.cloudPrint.test;
  const expected = createHash('md5')
    .update(`${tavoCloudAppid}${command}${timestamp}${tavoCloudAppKey}`)
    .digest();
  // Text that isn't hex decodes to fewer bytes, and timingSafeEqual throws on unequal lengths, so
  // the lengths are compared first.
  const given = Buffer.from(String(signature), 'hex');
  return appid === tavoCloudAppid && given.length === expected.length && timingSafeEqual(given, expected);
}

function answer(backend: BackendState, command: string, request: CloudRequest): string {
  if (!isSigned(command, request)) return state.notAuthorised;
  const { pid, printid, tmpcode, paras, copies } = request.content ?? {};
  const isKnown = [...backend.configurations.values()].some(({ stallPrinterVOS }) =>
    stallPrinterVOS.some(
      ({ type, machineCode }) => type === CLOUD_PRINTER && machineCode === (printid ?? pid),
    ),
  );
  if (!isKnown) return state.unknownPrinter;
  // Stands before the branch for ZTCX, so that a query, too, hears that the printer is off.
  if (!backend.netPrinter.isOn) return state.offline;
  if (command === 'ZTCX') return state.ready;
  if (typeof tmpcode !== 'string' || !isTemplate(tmpcode)) return state.unknownTemplate;
  if (typeof paras !== 'object' || paras === null) return state.badContent;
  const rows = layOutTemplate(tmpcode, { ...paras });
  // Missing, zero or unreadable copies count as 1, and 20 are cut to 9.
  const count = Math.min(Number(copies) || 1, MOST_COPIES);
  for (let copy = 0; copy < count; copy += 1) printRows(backend.netPrinter.printer, rows);
  return state.printed;
}

export const cloudService = (backend: BackendState): Hono =>
  new Hono()
    .post('/:command{PJDY|ZTCX}', async (context) => {
      // A body that isn't JSON throws here, and onError turns that into the state for failure.
      const request: CloudRequest = await context.req.json();
      return context.json({ state: answer(backend, context.req.param('command'), request) });
    })
    .onError((_error, context) => context.json({ state: state.failed }));
