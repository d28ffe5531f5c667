/**
 * What belongs to the deployment, not to the code. Every value is read while the app is built, which is why
 * each variable is written out in full: the bundler replaces exactly this form and no other.
 *
 * Without any variable the app talks to a backend on this machine, enough for trying it out.
 */

type Service = 'main' | 'print' | 'saas' | 'statistics' | 'finance';
type Hosts = Readonly<Record<Service, string>>;

/** Scheme and host, ending in "/". An empty variable counts as missing, as in a half-filled .env file. */
const host = (configured: string | undefined, fallback: string): string =>
  (configured || fallback).replace(/\/*$/, '/');

const unconfigured = (service: Service) => `https://${service}.example.invalid/`;

/** The backend that `npm start` runs serves the browser app itself, so the page's own origin is its address. */
const localBackend = typeof document === 'undefined' ? 'http://127.0.0.1:8420' : window.location.origin;

const production: Hosts = {
  main: host(process.env.EXPO_PUBLIC_PRODUCTION_MAIN_HOST, unconfigured('main')),
  print: host(process.env.EXPO_PUBLIC_PRODUCTION_PRINT_HOST, unconfigured('print')),
  saas: host(process.env.EXPO_PUBLIC_PRODUCTION_SAAS_HOST, unconfigured('saas')),
  statistics: host(process.env.EXPO_PUBLIC_PRODUCTION_STATISTICS_HOST, unconfigured('statistics')),
  finance: host(process.env.EXPO_PUBLIC_PRODUCTION_FINANCE_HOST, unconfigured('finance')),
};

const preProduction: Hosts = {
  main: host(process.env.EXPO_PUBLIC_PRE_PRODUCTION_MAIN_HOST, unconfigured('main')),
  print: host(process.env.EXPO_PUBLIC_PRE_PRODUCTION_PRINT_HOST, unconfigured('print')),
  saas: host(process.env.EXPO_PUBLIC_PRE_PRODUCTION_SAAS_HOST, unconfigured('saas')),
  statistics: host(process.env.EXPO_PUBLIC_PRE_PRODUCTION_STATISTICS_HOST, unconfigured('statistics')),
  finance: host(process.env.EXPO_PUBLIC_PRE_PRODUCTION_FINANCE_HOST, unconfigured('finance')),
};

const test: Hosts = {
  main: host(process.env.EXPO_PUBLIC_TEST_MAIN_HOST, unconfigured('main')),
  print: host(process.env.EXPO_PUBLIC_TEST_PRINT_HOST, unconfigured('print')),
  saas: host(process.env.EXPO_PUBLIC_TEST_SAAS_HOST, unconfigured('saas')),
  statistics: host(process.env.EXPO_PUBLIC_TEST_STATISTICS_HOST, unconfigured('statistics')),
  finance: host(process.env.EXPO_PUBLIC_TEST_FINANCE_HOST, unconfigured('finance')),
};

const development: Hosts = {
  main: host(process.env.EXPO_PUBLIC_DEVELOPMENT_MAIN_HOST, localBackend),
  print: host(process.env.EXPO_PUBLIC_DEVELOPMENT_PRINT_HOST, localBackend),
  saas: host(process.env.EXPO_PUBLIC_DEVELOPMENT_SAAS_HOST, localBackend),
  statistics: host(process.env.EXPO_PUBLIC_DEVELOPMENT_STATISTICS_HOST, localBackend),
  finance: host(process.env.EXPO_PUBLIC_DEVELOPMENT_FINANCE_HOST, localBackend),
};

const productionCloudPrint = {
  tavoCloudServer: host(
    process.env.EXPO_PUBLIC_PRODUCTION_CLOUD_PRINT_ADDRESS,
    'https://cloud-print.example.invalid/',
  ),
  tavoCloudAppid: process.env.EXPO_PUBLIC_PRODUCTION_CLOUD_PRINT_APP_ID || '',
  tavoCloudAppKey: process.env.EXPO_PUBLIC_PRODUCTION_CLOUD_PRINT_APP_KEY || '',
};

const testCloudPrint = {
  tavoCloudServer: host(process.env.EXPO_PUBLIC_TEST_CLOUD_PRINT_ADDRESS, `${localBackend}/vrn-cloud-print/`),
  tavoCloudAppid: process.env.EXPO_PUBLIC_TEST_CLOUD_PRINT_APP_ID || 'f16cb94acfef5691',
  tavoCloudAppKey:
    process.env.EXPO_PUBLIC_TEST_CLOUD_PRINT_APP_KEY || 'I96hMzlorH9xuHfMYerq8bR1JI+rL9ea6+0kZZHwW2s=',
};

/** The push service's key and secret of an app, as "key:secret". */
const pushKeys = (configured: string | undefined) => {
  const [appKey = '', appSecret = ''] = (configured || '').split(':');
  return { appKey, appSecret };
};

export const settings = {
  /** Which set an environment name uses differs by service: the HTTP client's base addresses decide it. */
  hosts: { production, preProduction, test, development },

  /** Nine characters that app and server both mix into a request's signature. */
  signatureSalt: process.env.EXPO_PUBLIC_SIGNATURE_SALT || 'demo-salt',

  /** Sixteen ASCII characters each, shared with the server. Never log them. */
  cipherKey: process.env.EXPO_PUBLIC_CIPHER_KEY || 'kqw83mzt5501pvhb',
  cipherIv: process.env.EXPO_PUBLIC_CIPHER_IV || 'ptr47gnx8823wcle',

  /**
   * The cloud service that the stalls' net printers belong to: its address, to which a command word is appended, 16
   * hexadecimal characters that name this app, and its signing key of 44 Base64 characters. Never log the key.
   */
  cloudPrint: { production: productionCloudPrint, test: testCloudPrint },

  customerServicePhone: process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_PHONE || '400-000-0000',

  /** The page of the shop for printers and other accessories in the Taobao app: a link that opens this app. */
  accessoriesShopUrl:
    process.env.EXPO_PUBLIC_ACCESSORIES_SHOP_URL || 'taobao://accessories-shop.example.invalid/',

  /** Eight hexadecimal characters that name this app to the speech recognition service. */
  speechAppId: process.env.EXPO_PUBLIC_SPEECH_APP_ID || '5e0c7a19',

  /** Where the agreement and privacy pages lie. */
  webPageHost: host(process.env.EXPO_PUBLIC_WEB_PAGE_HOST, localBackend),

  /** Where a buyer's bill lies that the QR code of a receipt leads to. */
  billPageHost: host(process.env.EXPO_PUBLIC_BILL_PAGE_HOST, localBackend),

  /** Customer service in WeCom, before and after the purchase. */
  weComPreSaleUrl: process.env.EXPO_PUBLIC_WECOM_PRE_SALE_URL || 'https://wecom.example.invalid/pre-sale',
  weComAfterSaleUrl:
    process.env.EXPO_PUBLIC_WECOM_AFTER_SALE_URL || 'https://wecom.example.invalid/after-sale',

  weComCorporationId: process.env.EXPO_PUBLIC_WECOM_CORPORATION_ID || 'unconfigured-corporation',

  /** Account ids. */
  miniProgramIds: {
    buyer: process.env.EXPO_PUBLIC_MINI_PROGRAM_BUYER || 'unconfigured-buyer',
    supplier: process.env.EXPO_PUBLIC_MINI_PROGRAM_SUPPLIER || 'unconfigured-supplier',
    stall: process.env.EXPO_PUBLIC_MINI_PROGRAM_STALL || 'unconfigured-stall',
    dailyPrice: process.env.EXPO_PUBLIC_MINI_PROGRAM_DAILY_PRICE || 'unconfigured-daily-price',
  },

  /** Where the small picture lies that shared cards and links show. */
  shareThumbnailHost: host(process.env.EXPO_PUBLIC_SHARE_THUMBNAIL_HOST, localBackend),

  /**
   * They name this app to the push service on iOS: nine digits and 32 hexadecimal characters, with a colon between
   * them. Never log them.
   */
  pushKeys: {
    varno: {
      portal: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS),
      prep: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_PREP),
      test: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_TEST),
      dev: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_DEV),
    },
    bellquin: {
      portal: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_BELLQUIN),
      prep: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_BELLQUIN_PREP),
      test: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_BELLQUIN_TEST),
      dev: pushKeys(process.env.EXPO_PUBLIC_PUSH_KEYS_BELLQUIN_DEV),
    },
  },

  /** They name this app to the service that hands out script updates. */
  updateKeys: {
    ios: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS || 'Wn3kPq8ZtRb2MvXc7HdLs5GyJe4QaUo1',
    android: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID || 'Tq7Rb-Xw2NkPz5HcVm9LdGs3JfYe8Ua4',
  },

  /**
   * Where script updates come from; without an address there are none. A patch must be signed with the RSA key
   * whose modulus stands here in hexadecimal, as `openssl rsa -modulus` prints it.
   */
  scriptUpdate: {
    address: process.env.EXPO_PUBLIC_UPDATE_ADDRESS || '',
    signingModulus: process.env.EXPO_PUBLIC_UPDATE_SIGNING_MODULUS || '',
  },

  /** What a build without the app's own environment module, such as the browser's, says about itself. */
  build: {
    environment: process.env.EXPO_PUBLIC_ENVIRONMENT || 'dev',
    versionCode: Number(process.env.EXPO_PUBLIC_VERSION_CODE) || 1,
    versionName: process.env.EXPO_PUBLIC_VERSION_NAME || '1.0.0',
    channel: process.env.EXPO_PUBLIC_CHANNEL || '1',
  },

  brand: process.env.EXPO_PUBLIC_BRAND === 'bellquin' ? 'bellquin' : 'varno',
} as const;
