/*
 * Checks that the id of the installed app decides the app's name and the address of its privacy
 * page, with Varno where no id is known.
 */
import { settings } from '../core/settings';

const brandOf = (applicationId: string | undefined) => {
  // Mocks reach only modules loaded after them, so `./brand` is required afresh for each id.
  jest.resetModules();
  jest.doMock('./flags', () => ({ isiOS: false }));
  jest.doMock('./vrnEnv', () => ({ vrnEnv: {} }));
  jest.doMock('./appInfo', () => ({ AppInfo: applicationId && { APPLICATION_ID: applicationId } }));
  const { getAppName, getAppPrivacyHtml } = require('./brand') as typeof import('./brand');
  return [getAppName(), getAppPrivacyHtml()];
};

const page = `${settings.webPageHost}privacy-agreement.html`;

test.each([
  ['app.varno.counter', 'Varno', page],
  ['app.bellquin.counter', 'Bellquin', `${page}?app=bellquin`],
  [undefined, 'Varno', page],
])('%s', (applicationId, name, address) => {
  expect(brandOf(applicationId)).toEqual([name, address]);
});
