/*
 * Answers what the app asks about the stall it runs for: its configuration, its record, the
 * person's permissions and whether a new version exists. Reads and writes meet in the stall's
 * configuration and record, so a changed setting shows in the next answer. Configuration values
 * are strings, some of them holding JSON, and have to be written back in that form. What an answer
 * adds or hides is done on copies, so that it never gets into the stored configuration.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import {
  type Call,
  configuration,
  currentPerson,
  membership,
  type Routes,
  runsMinimalEdition,
  stallRecord,
} from '../call';
import { permissionsOf } from '../demo/roles';
import type { StallConfiguration } from '../demo/stallConfiguration';
import { badInput, declined, text, whole } from '../protocol';
import { changeListSetting, changeSetting } from './stallSettings';

/**
 * Takes the boolean as well as its text. Anything else, a missing field included, means closed.
 */
const isOpen = ({ body }: Call): boolean => body.open === true || body.open === 'true';

/** Without the fee its cell is gone from the counter. */
function itemsOfRules({ config, orderInterfaceConfigVoList }: StallConfiguration) {
  // The filter below builds new lists, so the stored rules keep the cell and it is back as soon as
  // the fee is switched on.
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
  // The new typeColor comes after the spread and so replaces a stored one, in the answer only.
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

/**
 * The app asks for a name where a stall has none, or is called by its phone number. Later only the phone minimal edition
 * changes it.
 */
function describeStall(call: Call): void {
  const stall = stallRecord(call, call.session.stallId);
  // Judged before anything is written. A stall called by its phone number may still send a name in
  // any edition; once it has a different one, the next update is declined outside the minimal
  // edition.
  const hasName = stall.name !== '' && stall.name !== stall.stallPhone;
  if (hasName && !runsMinimalEdition(call)) throw declined('商行信息请联系客服修改');
  // Fields that the body does not contain keep their value, so each can be changed alone.
  if (call.body.stallName !== undefined) stall.name = text(call.body, 'stallName');
  if (call.body.stallPhone !== undefined) stall.stallPhone = text(call.body, 'stallPhone');
  if (call.body.address !== undefined) stall.address = String(call.body.address);
}

export const stallRoutes: Routes = {
  'GET saas config/app': { right: 'everybody', answer: appConfiguration },
  'GET saas config/calculate/config/check': { right: 'everybody', answer: () => false },
  'POST saas user/baseData': {
    right: 'everybody',
    answer: (call) => {
      const person = currentPerson(call);
      // Worked out from the membership's present roles at each request, so a change of roles needs
      // no new login.
      return {
        permissionCodeList: permissionsOf(membership(person, call.session.stallId).roles),
        stallVO: stallRecord(call, call.session.stallId),
      };
    },
  },
  'GET saas stall/view': {
    right: 'everybody',
    answer: (call) => {
      // The app gets id and name as stallId and stallName here, so they are taken out of the
      // spread record.
      const { id, name, ...stall } = stallRecord(call, call.session.stallId);
      return { ...stall, stallId: id, stallName: name, adminUid: 1, contractStatus: 1 };
    },
  },
  'PUT saas stall/update': {
    right: 'everybody',
    answer: describeStall,
  },
  'GET main cashierConfigResource/getConfig': {
    right: 'everybody',
    // An unknown or missing key gives an empty string and not undefined.
    answer: (call) => configuration(call).config[call.query.configKey ?? ''] ?? '',
  },
  'POST main cashierConfigResource/updateConfig': {
    right: 'everybody',
    answer: (call) => {
      changeSetting(call, text(call.body, 'configKey'), text(call.body, 'configValue'));
    },
  },
  'GET saas config/stall/view': {
    right: 'everybody',
    answer: (call) => configuration(call).config[call.query.config ?? ''] ?? '',
  },
  'PUT saas config/stall/update': {
    right: 'everybody',
    answer: (call) => {
      changeListSetting(call, text(call.body, 'config'), call.body.checked === true);
    },
  },
  'POST main vrnUser/stall/voice': {
    right: 'everybody',
    answer: (call) => {
      configuration(call).config.enableAppVoice = String(isOpen(call));
    },
  },
  'POST main vrnUser/stall/v340/tradeFee': {
    right: Permission.PERMISSION_FREE_CUSTOMER,
    answer: (call) => {
      const { config } = configuration(call);
      // Only enable is replaced; whatever else the fee's JSON holds is carried over.
      config.tradeFee = JSON.stringify({ ...JSON.parse(config.tradeFee), enable: isOpen(call) });
    },
  },
  'PUT saas config/printer/update': {
    right: 'everybody',
    answer: (call) => {
      const printers = configuration(call).stallPrinterVOS;
      const id = whole(call.body, 'printerId');
      // Must come before the loop, which would otherwise deselect all printers for an unknown id.
      // After it, only the printer asked for is selected.
      if (!printers.some((printer) => printer.id === id)) throw badInput('打印机不存在');
      for (const printer of printers) printer.selected = printer.id === id;
    },
  },
  'GET saas version/app/versionCheck': {
    right: 'everybody',
    answer: ({ session }) => (session.stallId === STALL_WITH_UPDATE ? update : upToDate),
  },
  'GET saas stall/business/list': { right: 'everybody', answer: () => [] },
};
