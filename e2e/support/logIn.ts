import type { Page } from 'playwright-core';
import type { AppUnderTest } from './app';

export const phoneField = (page: Page) => page.getByPlaceholder('请输入手机号');
export const codeField = (page: Page) => page.getByPlaceholder('请输入验证码');
/** Beside the code, until another one can be asked for. */
export const countdown = (page: Page) => page.getByText(/^\(\d+\)重新发送$/);
export const loginButton = (page: Page) => page.getByRole('button', { name: '登录/注册' });

/** Asks for an SMS code and gives it. */
export async function askForCode({ page, smsCode }: AppUnderTest, phone: string): Promise<string> {
  await phoneField(page).fill(phone);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await countdown(page).waitFor();
  return smsCode(phone);
}

export async function agree(page: Page): Promise<void> {
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: '同意并继续' }).click();
}

/** From the login screen into the app, as a person does it whose browser has given its consent before. */
export async function logIn(app: AppUnderTest, phone: string): Promise<void> {
  // Otherwise the first home page would ask for it, above whatever a test wants to press.
  await app.page.evaluate(() => localStorage.setItem('stall-counter\\agreePrivacty', '1'));
  const code = await askForCode(app, phone);
  await codeField(app.page).fill(code);
  await agree(app.page);
  await loginButton(app.page).click();
}
