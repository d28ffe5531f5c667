/*
 * Reads and changes the settings, profile and printers of the stall that the session is in.
 * Settings live in `config` as strings: switches as 'true' or 'false', structured ones as JSON
 * text. The changing handlers write straight into the objects that `configuration` and
 * `stallRecord` hand out and return nothing, so they rely on getting the kept objects and not
 * copies.
 */
import { type Call, configuration, currentPerson, membership, type Routes, stallRecord } from '../call';
import { badInput, text, whole } from '../protocol';

function setSwitch(call: Call, key: string) {
  // Takes the boolean or its text; whatever else comes, or nothing at all, switches off.
  configuration(call).config[key] = String(call.body.open === true || call.body.open === 'true');
}

/** The app shows the edition's badge beside the stall's name. */
function appConfiguration(call: Call) {
  // Taken apart so that the badge goes into a new object for the answer and is never stored among
  // the settings.
  const { config, ...lists } = configuration(call);
  const { type } = stallRecord(call, call.session.stallId);
  const typeColor = JSON.stringify({ appVipName: `${call.origin}/editions/${type}.png` });
  return { ...lists, config: { ...config, typeColor } };
}

/** Some settings are changed under another name than the app reads them by. */
const readNames: Readonly<Record<string, string>> = { BACK_FILL_BUYER_PHONE: 'backFillBuyerPhone' };

export const stallRoutes: Routes = {
  'GET saas config/app': { answer: appConfiguration },
  'GET saas config/calculate/config/check': { answer: () => false },
  'POST saas user/baseData': {
    answer: (call) => {
      const person = currentPerson(call);
      return {
        permissionCodeList: membership(person, call.session.stallId).permissions,
        stallVO: stallRecord(call, call.session.stallId),
      };
    },
  },
  'GET saas stall/view': {
    answer: (call) => {
      // The app knows these two fields by longer names here, so they are taken out and put back
      // renamed; the rest passes unchanged.
      const { id, name, ...stall } = stallRecord(call, call.session.stallId);
      return { ...stall, stallId: id, stallName: name, adminUid: 1, contractStatus: 1 };
    },
  },
  'PUT saas stall/update': {
    answer: (call) => {
      const stall = stallRecord(call, call.session.stallId);
      // A field that is missing from the request keeps its value, so the app can send just what
      // was edited.
      if (call.body.stallName !== undefined) stall.name = text(call.body, 'stallName');
      if (call.body.stallPhone !== undefined) stall.stallPhone = text(call.body, 'stallPhone');
      if (call.body.address !== undefined) stall.address = String(call.body.address);
    },
  },
  'GET main cashierConfigResource/getConfig': {
    // A setting that was never stored is told as empty text, not as an error.
    answer: (call) => configuration(call).config[call.query.configKey ?? ''] ?? '',
  },
  'POST main cashierConfigResource/updateConfig': {
    answer: (call) => {
      configuration(call).config[text(call.body, 'configKey')] = text(call.body, 'configValue');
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
      // Checking SHOW_DISABLED_X stores 'false' and unchecking it stores 'true'; for other keys
      // the text follows the box. A key without an entry in `readNames` is stored under its own
      // name.
      configuration(call).config[readNames[key] ?? key] = String(isOn);
    },
  },
  'POST main vrnUser/stall/voice': { answer: (call) => setSwitch(call, 'enableAppVoice') },
  'POST main vrnUser/stall/v340/tradeFee': {
    answer: (call) => {
      const { config } = configuration(call);
      // The setting is JSON text, so it is parsed, given the new `enable` and written back whole;
      // its other fields must survive the switch.
      config.tradeFee = JSON.stringify({ ...JSON.parse(config.tradeFee), enable: call.body.open === true });
    },
  },
  'PUT saas config/printer/update': {
    answer: (call) => {
      const printers = configuration(call).stallPrinterVOS;
      const id = whole(call.body, 'printerId');
      // Checked before the loop, which would otherwise deselect every printer for an unknown id.
      if (!printers.some((printer) => printer.id === id)) throw badInput('打印机不存在');
      for (const printer of printers) printer.selected = printer.id === id;
    },
  },
  'GET saas version/app/versionCheck': {
    answer: () => ({ checkResult: 0, content: '', url: '', bellquinUrl: '', version: '' }),
  },
  'GET saas stall/business/list': { answer: () => [] },
};
