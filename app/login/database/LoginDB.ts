import { BaseDB, loginSchema } from './BaseDB';
import type { LoginRow } from './schemas';

/** The saved login, which lets the next start open the app without a request. */
export class LoginDB extends BaseDB<typeof loginSchema> {
  constructor() {
    super(loginSchema);
  }

  /** The table ends with exactly this row. */
  setLogin(row: LoginRow): void {
    this.cleanLogin();
    this.createByObj(row);
  }

  updateUserData(row: LoginRow): void {
    this.updateDataByObj(row);
  }

  getLoginInfo(): LoginRow | undefined {
    return this.loadAll()[0];
  }

  cleanLogin(): Promise<true> {
    return this.removeAllData();
  }
}
