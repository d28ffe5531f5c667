import { Permission } from '../../app/login/permissions/permissionKeys';
import {
  type Call,
  configuration,
  currentPerson,
  membership,
  type Routes,
  requirePermission,
  stallRecord,
} from '../call';
import { permissionsOf } from '../demo/roles';
import type { StallConfiguration } from '../demo/stallConfiguration';
import { badInput, text, whole } from '../protocol';

/** Everybody may change a setting of the stall, but the fee on orders, by whatever road. */
function setConfig(call: Call, key: string, value: string) {
  if (key === 'tradeFee') requirePermission(call, Permission.PERMISSION_FREE_CUSTOMER);
  configuration(call).config[key] = value;
}

const isOpen = ({ body }: Call): boolean => body.open === true || body.open === 'true';

/** Without the fee its cell is gone from the counter. */
function itemsOfRules({ config, orderInterfaceConfigVoList }: StallConfiguration) {
  if (JSON.parse(config.tradeFee).enable) return orderInterfaceConfigVoList;
  return orderInterfaceConfigVoList.map(({ ruleKey, itemKeyLst }) => ({
    ruleKey,
    itemKeyLst: itemKeyLst.filter(({ key }) => key !== 'unitTradeFee'),
  }));
}

/** The app shows the edition's badge beside the stall's name. */
function appConfiguration(call: Call) {
  const { config, ...lists } = configuration(call);
  const { type } = stallRecord(call, call.session.stallId);
  const typeColor = JSON.stringify({ appVipName: `${call.origin}/editions/${type}.png` });
  return {
    ...lists,
    orderInterfaceConfigVoList: itemsOfRules(configuration(call)),
    config: { ...config, typeColor },
  };
}

/** One stall is offered a new version when somebody asks for it, so that the offer can be tried. */
const STALL_WITH_UPDATE = 106;
const upToDate = { checkResult: 0, content: '', url: '', bellquinUrl: '', version: '' };
const update = {
  checkResult: 1,
  content: '1. 开单更快\n2. 单据可以显示总欠\n3. 修复已知问题',
  url: 'https://download.example.invalid/stall-counter.apk',
  bellquinUrl: 'https://download.example.invalid/stall-counter-bellquin.apk',
  version: '1.1.0',
};

/** Some settings are changed under another name than the app reads them by. */
const readNames: Readonly<Record<string, string>> = { BACK_FILL_BUYER_PHONE: 'backFillBuyerPhone' };

export const stallRoutes: Routes = {
  'GET saas config/app': { answer: appConfiguration },
  'GET saas config/calculate/config/check': { answer: () => false },
  'POST saas user/baseData': {
    answer: (call) => {
      const person = currentPerson(call);
      return {
        permissionCodeList: permissionsOf(membership(person, call.session.stallId).roles),
        stallVO: stallRecord(call, call.session.stallId),
      };
    },
  },
  'GET saas stall/view': {
    answer: (call) => {
      const { id, name, ...stall } = stallRecord(call, call.session.stallId);
      return { ...stall, stallId: id, stallName: name, adminUid: 1, contractStatus: 1 };
    },
  },
  'PUT saas stall/update': {
    answer: (call) => {
      const stall = stallRecord(call, call.session.stallId);
      if (call.body.stallName !== undefined) stall.name = text(call.body, 'stallName');
      if (call.body.stallPhone !== undefined) stall.stallPhone = text(call.body, 'stallPhone');
      if (call.body.address !== undefined) stall.address = String(call.body.address);
    },
  },
  'GET main cashierConfigResource/getConfig': {
    answer: (call) => configuration(call).config[call.query.configKey ?? ''] ?? '',
  },
  'POST main cashierConfigResource/updateConfig': {
    answer: (call) => {
      setConfig(call, text(call.body, 'configKey'), text(call.body, 'configValue'));
    },
  },
  'GET saas config/stall/view': {
    answer: (call) => configuration(call).config[call.query.config ?? ''] ?? '',
  },
  'PUT saas config/stall/update': {
    answer: (call) => {
      const key = text(call.body, 'config');
      // Whoever checks one of these hides what is disabled.
      const isOn = (call.body.checked === true) !== key.startsWith('SHOW_DISABLED_');
      setConfig(call, readNames[key] ?? key, String(isOn));
    },
  },
  'POST main vrnUser/stall/voice': {
    answer: (call) => setConfig(call, 'enableAppVoice', String(isOpen(call))),
  },
  'POST main vrnUser/stall/v340/tradeFee': {
    answer: (call) => {
      const fee = JSON.parse(configuration(call).config.tradeFee);
      setConfig(call, 'tradeFee', JSON.stringify({ ...fee, enable: isOpen(call) }));
    },
  },
  'PUT saas config/printer/update': {
    answer: (call) => {
      const printers = configuration(call).stallPrinterVOS;
      const id = whole(call.body, 'printerId');
      if (!printers.some((printer) => printer.id === id)) throw badInput('打印机不存在');
      for (const printer of printers) printer.selected = printer.id === id;
    },
  },
  'GET saas version/app/versionCheck': {
    answer: ({ session }) => (session.stallId === STALL_WITH_UPDATE ? update : upToDate),
  },
  'GET saas stall/business/list': { answer: () => [] },
};
