import { check } from '@/core/check';
import { configManager } from '@/login/config/configManager';

const strictName = /^[0-9A-Za-z\u4e00-\u9fa5—\-.#/()（）+]+$/;

let compiled: { source: string; pattern: RegExp | null } = { source: '', pattern: null };

/** The stall's own pattern for names. One that can't be read must not lock every form, so it counts as unset. */
function stallPattern(): RegExp | null {
  const source = configManager.getWordRegular();
  if (source !== compiled.source) {
    let pattern: RegExp | null = null;
    try {
      pattern = source ? new RegExp(source) : null;
    } catch (error) {
      console.warn('The stall has a broken pattern for names', error);
    }
    compiled = { source, pattern };
  }
  return compiled.pattern;
}

/** Whether the text holds a character that a name may not hold. The strict test refuses the empty text too. */
export function checkNameWordRegularSpecialChat(text: string, strict = false): boolean {
  if (strict) return !strictName.test(text);
  const pattern = stallPattern();
  return pattern ? !pattern.test(text) : check.goodsNameRegIncludeSpeacialChat(text);
}
