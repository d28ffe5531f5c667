/*
 * Connects a phone in turn with a receipt printer, a scale and an A4 printer, which are played by
 * a second page around it. The tests switch the devices on and off there and read on both sides
 * whether the connection stands. They share one app and run in order, so each begins with the
 * connections and settings that the one before has left.
 */
import { after, before, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { logIn } from './support/logIn';
import { openMineEntry } from './support/openEntry';
import { openPageAround } from './support/openPageAround';

let app: AppUnderTest;
/** The page around the phone, where printer and scale stand. */
let counter: Page;

before(async () => {
  app = await openApp();
  // Set in the state of the backend before anybody logs in, and as text, not as a boolean.
  for (const { config } of app.backend.state.configurations.values()) {
    Object.assign(config, { posPrintA4: 'true' });
  }
  counter = await openPageAround(app);
  await logIn(app, '13800000001');
});
after(() => app?.close());

/**
 * Name and status are parts of one label, so the pattern allows anything between them. Without a
 * status it fits the device in whatever state, which is what waiting for its disappearance needs.
 */
const row = (name: string, status = '') =>
  app.page.getByRole('button', { name: new RegExp(`${name}.*${status}`) });
/**
 * Looks on the page around the phone. The app has a tab and a switch named 蓝牙秤 as well, and those
 * are not meant.
 */
const powerSwitch = (name: string) => counter.getByLabel(name, { exact: true });
const openSetting = (name: RegExp) => app.page.getByRole('button', { name }).tap();
const openDevices = () => openSetting(/^连接打印机/);

test('the receipt printer is found, connected, lost and found again', async () => {
  const printer = '蓝牙小票打印机';
  await openMineEntry(app.page, '设置');
  await openDevices();
  await row(printer, '未连接').tap();
  await row(printer, '已连接').waitFor();
  await counter.locator('.printer').getByText('已连接').waitFor();

  // A printer that loses its power leaves the list. Once it is back it is offered as 未连接 and has
  // to be tapped again.
  await powerSwitch('小票打印机').uncheck();
  await row(printer).waitFor({ state: 'detached' });
  await powerSwitch('小票打印机').check();
  await row(printer, '未连接').tap();
  await row(printer, '已连接').waitFor();

  // While printing is off nothing holds the printer; the switch brings it back.
  const printing = app.page.getByRole('switch', { name: '打印机' });
  await printing.tap();
  await counter.locator('.printer').getByText('请在手机').waitFor();
  await printing.tap();
  await row(printer, '已连接').waitFor();
});

test('so is the scale, which comes back by itself when the app is opened again', async () => {
  const scale = 'ZZB-30';
  await app.page.reload();
  await openMineEntry(app.page, '设置');
  await openDevices();
  await app.page.getByRole('tab', { name: '蓝牙秤' }).tap();
  await app.page.getByRole('switch', { name: '蓝牙秤' }).tap();
  // The scale is still without power, so the search has to end with nothing before it is switched
  // on.
  await app.page.getByText('没有找到任何设备').waitFor();
  await powerSwitch('蓝牙秤').check();
  await row(scale, '未连接').tap();
  await row(scale, '已连接').waitFor();

  await powerSwitch('蓝牙秤').uncheck();
  await row(scale).waitFor({ state: 'detached' });
  await powerSwitch('蓝牙秤').check();
  // Found but not tapped: the connection below has to come from opening the app, without a visit
  // to the settings.
  await row(scale, '未连接').waitFor();
  await app.page.reload();
  await counter.locator('.scale').getByText('已连接').waitFor();
});

test('the A4 printer has its paper set, and keeps it', async () => {
  const { page } = app;
  const paper = (size: string) => page.getByRole('button', { name: size, exact: true });
  const open = () => openSetting(/^打印设置/);
  // Waits until something of the page that is being left is gone. Otherwise the next tap could
  // still meet the old page.
  const goBack = async (shown: Locator) => {
    await page.getByRole('button', { name: '返回' }).last().tap();
    await shown.waitFor({ state: 'detached' });
  };
  await openMineEntry(page, '设置');
  await openDevices();
  await row('A4打印机').tap();
  await row('A4打印机', '已连接').waitFor();
  await goBack(row('A4打印机'));
  await open();
  // The button is named after the size that is set, so it is called A5 before the choice and 4x6
  // after it.
  await paper('A5').tap();
  await page.getByRole('radio', { name: '4x6' }).tap();
  await paper('4x6').waitFor();
  await goBack(paper('4x6'));
  await open();
  // The page was closed and opened anew, so the size was kept outside of it.
  await paper('4x6').waitFor();
});
