/**
 * Loads the picture table afresh for each brand to compare their logos. The module registry is
 * cleared first, or the second require would return the first brand's table.
 */
const loadImages = (isBellquin: boolean) => {
  jest.resetModules();
  jest.doMock('@/platform/brand', () => ({ getAppIsBellquin: () => isBellquin }));
  return require('./images').img as typeof import('./images').img;
};

test('the sibling brand shows one logo, also where the main brand has a grey one', () => {
  const main = loadImages(false);
  const sibling = loadImages(true);
  expect(main.logoGray).not.toEqual(main.logo);
  expect(sibling.logoGray).toEqual(sibling.logo);
  expect(sibling.logo).not.toEqual(main.logo);
  expect(sibling.loadingGif).not.toEqual(main.loadingGif);
});
