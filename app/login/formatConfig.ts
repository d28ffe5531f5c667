import type { LoginReply, LoginStall } from '../core/api/sessionApi';

/** Writes the fields of the stall into the reply itself, which makes it the record of the login. */
export function formatConfig(reply?: LoginReply | null) {
  const record: LoginReply = reply ?? {};
  const stall: LoginStall = record.vrnStall ?? {};
  return Object.assign(record, {
    adminFlag: record.accountType === 1,
    orgId: record.existAccounts ? 1 : 0,
    stallId: stall.id,
    stallName: stall.name,
    shortStallName: stall.nickname,
    type: stall.type,
    saleType: stall.saleType,
    businessHours: stall.businessHours,
    createTime: stall.createTime,
    address: stall.address,
    marketId: stall.marketId,
    marketName: stall.marketName,
    marketTitle: stall.marketTitle,
    marketType: stall.marketType,
  });
}
