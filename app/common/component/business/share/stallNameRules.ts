/*
 * Checks a stall's name and address and gives a message for each; the name shows only its first
 * problem, in the order empty, too long, special characters.
 */
import { hasSpecialSign } from '@/core/hasSpecialSign';

export interface StallNameValues {
  stallName: string;
  address: string;
}

const LONGEST_NAME = 12;
const LONGEST_ADDRESS = 200;

function checkName(name: string): string {
  if (!name) return '请输入商行名称';
  // 12 characters still pass, 13 don't.
  if (name.length > LONGEST_NAME) return `商行名称不得超过${LONGEST_NAME}个字`;
  return hasSpecialSign(name) ? '不得包含特殊字符' : '';
}

/** What is wrong with each field; an empty text for nothing. */
export const checkStallName = ({ stallName, address }: StallNameValues): StallNameValues => ({
  stallName: checkName(stallName),
  address: address.length > LONGEST_ADDRESS ? `商行地址不得超过${LONGEST_ADDRESS}个字` : '',
});
