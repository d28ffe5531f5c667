import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { getAppAgreeHtml, getAppName, getAppPrivacyHtml } from '@/platform/brand';

const open = (caller: CallerProps, title: string, webUrl: string) =>
  navigatorTool.setProps(caller).push('Privacy', { title: `${getAppName()}${title}`, webUrl });

export const openUserAgreement = (caller: CallerProps, address = getAppAgreeHtml()): void =>
  open(caller, '用户协议', address);

export const openPrivacyPolicy = (caller: CallerProps, address = getAppPrivacyHtml()): void =>
  open(caller, '隐私协议', address);

/** Opens the address on a page of its own when it is one of the two agreements; false leaves it to the caller. */
export function openAgreementLink(caller: CallerProps, address: string): boolean {
  if (address.includes('user-agreement.html')) openUserAgreement(caller, address);
  else if (address.includes('privacy-agreement.html')) openPrivacyPolicy(caller, address);
  else return false;
  return true;
}
