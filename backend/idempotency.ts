import type { Call } from './createBackend';
import { badInput, Refusal } from './protocol';

/**
 * Runs a submission once per idempotency token and endpoint: the pay screen sends the order's own token
 * again with its checkout, so tokens are remembered per endpoint.
 */
export function submitOnce<T>(call: Call, endpoint: string, spentCode: number, submit: () => T): T {
  const spent = call.state.idempotentTokens.get(call.idempotentToken);
  if (!spent) throw badInput('缺少有效的幂等令牌');
  if (spent.has(endpoint)) throw new Refusal(spentCode, '请勿重复提交');
  const result = submit();
  spent.set(endpoint, result);
  return result;
}
