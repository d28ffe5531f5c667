import { settings } from '@/core/settings';
import type { AppInfoModule } from './types';

/** A page has no application id; it takes the one that the phone build of its brand has. */
export const AppInfo: AppInfoModule = { APPLICATION_ID: `app.${settings.brand}.counter` };
