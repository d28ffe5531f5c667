import { accountShareSchema, BaseDB } from './BaseDB';
import type { AccountShareRow } from './schemas';

export class AccountShareDB extends BaseDB<typeof accountShareSchema> {
  constructor() {
    super(accountShareSchema);
  }

  setNoLongerSelect(row: AccountShareRow): void {
    this.cleanNoLongerSelect();
    this.createByObj(row);
  }

  getNoLongerSelect(): AccountShareRow | undefined {
    return this.loadAll()[0];
  }

  cleanNoLongerSelect(): Promise<true> {
    return this.removeAllData();
  }
}
