import { apiService } from '../core/api/apiService';
import { appContext } from '../core/context/appContext';
import { navigatorTool } from '../core/navigation/navigatorTool';

/** What browser tests reach as `app`. Only development and test builds hold it. */
export const testHook = { apiService, appContext, navigatorTool };

Object.assign(globalThis, { app: testHook });
