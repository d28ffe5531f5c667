import { AccountShareDB } from './AccountShareDB';
import { LoginDB } from './LoginDB';

export class DBManager {
  private static instance?: DBManager;
  private loginSchema?: LoginDB;
  private accountShareSchema?: AccountShareDB;

  static getInstance(): DBManager {
    DBManager.instance ??= new DBManager();
    return DBManager.instance;
  }

  getLoginSchema(): LoginDB {
    this.loginSchema ??= new LoginDB();
    return this.loginSchema;
  }

  getAccountShareSchema(): AccountShareDB {
    this.accountShareSchema ??= new AccountShareDB();
    return this.accountShareSchema;
  }
}
