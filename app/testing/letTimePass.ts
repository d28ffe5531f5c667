const clock = Date.now;
let passed = 0;

/** Long enough for the next press to count as one of its own, not as a second tap. */
export function letTimePass(): void {
  passed += 3000;
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + passed);
}
