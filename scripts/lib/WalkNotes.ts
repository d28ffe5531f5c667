import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import type { Sight } from './look';

const BAD = /undefined|\bNaN\b|\bnull\b|\[object|Invalid date|该功能暂未开放|页面出错了|演示后端|无操作权限/i;

/** Which way somebody has gone through the app, what he has seen there, and what he never should have. */
export class WalkNotes {
  readonly trail: string[] = [];
  readonly routes = new Set<string>();
  private readonly titles = new Set<string>();
  private readonly told = new Set<string>();

  /** Pictures are kept in the folder `pictures`, if there is one. */
  constructor(
    private readonly phone: string,
    private readonly page: Page,
    private readonly backendSays: string[],
    private readonly pictures: string | undefined,
  ) {}

  get faults(): number {
    return this.told.size;
  }

  /** Says what is wrong, once. */
  async tell(title: string, fault: string): Promise<void> {
    const name = `${title}: ${fault.replace(/\d+/g, '#').slice(0, 200)}`;
    if (this.told.has(name)) return;
    this.told.add(name);
    console.log(
      `${this.phone} ${title}: ${fault.slice(0, 600)}\n    after ${this.trail.slice(-5).join(' > ')}`,
    );
    await this.keepPicture(`fault ${this.told.size}`);
  }

  /** `errors` are those of the page since the last sight. */
  async take({ title, route, text, isWaiting }: Sight, errors: string[]): Promise<void> {
    if (isWaiting) await this.tell(title, 'waits for ever');
    const bad = text.includes('appBrand') ? null : BAD.exec(text);
    if (bad) await this.tell(title, `shows "${text.slice(Math.max(0, bad.index - 40), bad.index + 40)}"`);
    for (const error of errors.splice(0)) await this.tell(title, `console: ${error}`);
    for (const line of this.backendSays.splice(0)) {
      if (/没有这个接口|Error/.test(line)) await this.tell(title, `backend: ${line}`);
    }
    if (route) this.routes.add(route);
    if (!this.titles.has(title)) await this.keepPicture(title);
    this.titles.add(title);
  }

  private async keepPicture(name: string): Promise<void> {
    if (!this.pictures) return;
    mkdirSync(this.pictures, { recursive: true });
    const path = join(this.pictures, `${this.phone}-${name.replace(/[^\p{L}\d]+/gu, '-')}.png`);
    await this.page.screenshot({ path, scale: 'css' }).catch(() => undefined);
  }
}
