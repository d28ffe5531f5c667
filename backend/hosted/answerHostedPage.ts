/*
 * Answers one path of the page hosts: a post runs the page's act and returns its result as JSON,
 * anything else draws the page as HTML. The page's own right is checked first in both cases, and a
 * post needs the right of its act as well.
 */
import { html } from 'hono/html';
import { type Call, requireRight } from '../call';
import { hostedPages } from '../hostedPages';
import { envelope, Refusal } from '../protocol';
import type { HostedPage } from './HostedPage';

/**
 * Scripts run only from files of the own origin, not inline; styles may be inline and images may
 * be data.
 */
const headers = {
  'Content-Type': 'text/html; charset=utf-8',
  'Content-Security-Policy': "default-src 'self'; style-src 'self' 'unsafe-inline'; img-src 'self' data:",
  // The address holds the login.
  'Referrer-Policy': 'no-referrer',
};

async function drawPage(
  { title, draw, styles = [], scripts = [] }: HostedPage,
  call: Call,
): Promise<Response> {
  // Deferred scripts run in their order here, so hosted.js is ready before the page's own.
  const content = await html`<!doctype html>
<html lang="zh-CN">
<head>
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title}</title>
  ${['hosted.css', ...styles].map((name) => html`<link rel="stylesheet" href="/${name}">`)}
  ${['hosted.js', ...scripts].map((name) => html`<script src="/${name}" defer></script>`)}
</head>
<body><main>${draw(call)}</main></body>
</html>`;
  return new Response(String(content), { headers });
}

/** Answers a page of the page hosts, and what it posts to itself. */
export async function answerHostedPage(path: string, isPost: boolean, call: Call): Promise<Response> {
  const page = hostedPages.get(path);
  if (!page) throw new Refusal(404, `演示后端没有这个页面：${path}`, 404);
  requireRight(call, page.right);
  if (!isPost) return drawPage(page, call);
  if (!page.act) throw new Refusal(10001, '这个页面不能提交');
  requireRight(call, page.act.right);
  return Response.json(envelope(await page.act.answer(call)));
}
