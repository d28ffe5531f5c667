const clock = Date.now;
let passed = 0;

/** By itself long enough for the next press to count as one of its own, not as a second tap. */
export function letTimePass(milliseconds = 3000): void {
  passed += milliseconds;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + passed);
}
