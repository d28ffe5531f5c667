/*
 * Climbs from this module through scripts/lib and scripts to the project's folder.
 */
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(dirname(fileURLToPath(import.meta.url))));
