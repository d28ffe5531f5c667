import type { AnimatedPicture, Picture } from '../types';
import { posters } from './posters';

export const art: readonly Picture[] = [...posters];

export const animations: readonly AnimatedPicture[] = [];
