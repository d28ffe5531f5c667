import type { Accessor } from './accessors';
import { type ConfigAccessors, configAccessors } from './configAccessors';
import type { ConfigEntry, RoleGroup } from './roleGroup';

/** The configuration of the current stall, once it is loaded. */
class HeldConfig {
  protected roleGroup: RoleGroup = {};

  /** A configuration is loaded. */
  havConfig(): boolean {
    return Boolean(this.roleGroup.config);
  }

  protected getEntry(key: string): ConfigEntry {
    return this.roleGroup.config?.[key];
  }

  protected read<T>({ key, read, notLoaded }: Accessor<T>): T {
    return this.havConfig() ? read(this.getEntry(key)) : notLoaded;
  }

  static {
    for (const [name, accessor] of Object.entries<Accessor<unknown>>(configAccessors)) {
      Object.defineProperty(HeldConfig.prototype, name, {
        configurable: true,
        writable: true,
        value(this: HeldConfig) {
          return this.read(accessor);
        },
      });
    }
  }
}

/** With one method for each row of the table of accessors. */
export const HeldConfigWithAccessors = HeldConfig as new () => HeldConfig & ConfigAccessors;
