/*
 * Turns design units into font sizes in points once, at load, with the factor of the 750-unit
 * canvas.
 */
import { designMetrics } from './designMetrics';

/**
 * On a window 375 wide the factor is 0.5, so 32 units become 16 points.
 */
const size = (units: number) => ({ fontSize: units * designMetrics.unitWidth });
/**
 * `as const` keeps the literal type, since a style's weight does not accept just any string.
 */
const bold = (units: number) => ({ ...size(units), fontWeight: '500' as const });

/** Font sizes in design units, plain and with a weight. */
export const fonts = {
  font20: size(20),
  font24: size(24),
  font28: size(28),
  font30: size(30),
  font32: size(32),
  font36: size(36),
  font42: size(42),
  font48: size(48),
  font60: size(60),
  font64: size(64),
  font20Bold500: bold(20),
  font24Bold500: bold(24),
  font28Bold500: bold(28),
  font30Bold500: bold(30),
  font32Bold500: bold(32),
  font36Bold500: bold(36),
  font42Bold500: bold(42),
  font48Bold500: bold(48),
  font60Bold500: bold(60),
  font64Bold500: bold(64),
  font36Bold900: { ...size(36), fontWeight: '900' as const },
};
