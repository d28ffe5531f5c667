const now = Date.now;
let passed = 0;

/** By itself long enough for the next press to count as one of its own, not as a second tap. */
export function letTimePass(milliseconds = 3000): void {
  passed += milliseconds;
  // Under Jest both clocks begin at the same time.
  for (const clock of [Date, performance]) jest.spyOn(clock, 'now').mockImplementation(() => now() + passed);
}
