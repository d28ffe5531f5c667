import type { LazyScreens } from '../../core/navigation/LazyScreens';

export const employeeScreens = {} satisfies LazyScreens;
