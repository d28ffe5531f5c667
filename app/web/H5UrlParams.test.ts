import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { configManager } from '../login/config/configManager';
import { UserInfoManager } from '../login/UserInfoManager';
import { getPageAddress } from './H5UrlParams';

const host = 'https://statistics.example.invalid/';
const query = (address: string) => new URLSearchParams(address.slice(address.indexOf('?')));

beforeAll(() => {
  appBaseConfigInfo.envName = 'portal';
  UserInfoManager.getInstance().setUserInfo({
    accessToken: 'secret',
    stallName: '春田 & 斤#%',
    saleType: 3,
    roles: ['OWNER', 'CASHIER'],
  });
  configManager.init({
    config: {
      tradeFee: JSON.stringify({ showName: '交易费&', enable: true }),
      billFee: JSON.stringify({ showName: '票据费', enable: false }),
    },
  });
});

it('tells a page about the login and the stall', () => {
  const address = getPageAddress(`${host}app-a?openType=app`);
  expect(address).toMatch(/^[!-~]+$/);
  expect(Object.fromEntries(query(address))).toMatchObject({
    openType: 'app',
    accessToken: 'secret',
    token: 'secret',
    stallName: '春田 & 斤#%',
    weightUnit: '斤',
    roles: 'OWNER,CASHIER',
    tradeFeeName: '交易费&',
    financeProductSale: 'undefined',
    financeProductSaleCode: 'undefined',
    businessType: 'undefined',
    OS: 'android',
  });
  expect(query(address).has('billFeeName')).toBe(false);
});

it.each([
  ['&saleType=1', 'saleType', ['1']],
  ['&token=mine', 'token', ['mine']],
  ['&token=mine', 'accessToken', ['secret']],
  ['&accessToken=mine', 'token', []],
])('what the host screen has said with %s stays: %s is %j', (own, key, expected) => {
  expect(query(getPageAddress(`${host}app-a?openType=app${own}`)).getAll(key)).toEqual(expected);
});

/** PAGE stands for the name of the page host. */
const named = (address: string) => address.replaceAll('PAGE', 'statistics.example.invalid');

it.each([
  'https://PAGE.evil.example/',
  'https://PAGE@evil.example/',
  'https://PAGE:443@evil.example/',
  'https://PAGE%40evil.example/',
  'https://PAGE\\@evil.example/',
  'https:\\\\PAGE\\@evil.example/',
  'https://PAGE%5C@evil.example/',
  'https://PAGE%2Eevil.example/',
  'https://PAGE。evil.example/',
  'https://PAGE\t.evil.example/',
  'https://PAGE\n@evil.example/',
  'https://PAGE:8443/',
  'https://PAGE./',
  'https://evil.example#@PAGE/',
  'https://evil.example/https://PAGE/',
  'http://PAGE/',
  'ftp://PAGE/',
])('%j gets no login', (foreign) => {
  const address = getPageAddress(`${named(foreign)}?a=1`);
  expect(address).not.toContain('secret');
  expect(address).toContain('&saleType=3');
});

it.each([
  'https://PAGE/',
  'https://PAGE',
  'HTTPS://PAGE/',
  'https://Statistics.EXAMPLE.invalid/',
  'https://PAGE:443/',
  'https://finance.example.invalid/',
  // The backslash is loaded encoded, and all before the "@" is a user's name.
  'https://evil.example\\@PAGE/',
])('%j gets the login', (own) => {
  expect(query(getPageAddress(`${named(own)}?a=1`)).get('accessToken')).toBe('secret');
});
