import { validateFactory } from '@/common/component/form/validation';
import { check } from '@/core/check';
import { FormValidateType } from '@/core/form/FormValidateType';

/**
 * Why such an amount can't be booked; an empty text where its field says so already. How much a buyer may owe is for the
 * backend to decide.
 */
export function findAmountFault(amount = ''): string | undefined {
  if (check.isEmpty(amount)) return '请输入赊欠金额';
  if (Number(amount) <= 0) return '赊欠金额必须大于0';
  return validateFactory(amount, FormValidateType.money, true, true).isValid ? undefined : '';
}
