function openWindow(innerWidth: number, innerHeight: number) {
  Object.assign(globalThis.window, { innerWidth, innerHeight });
  let device: { isTablet: boolean; platform: string } | undefined;
  jest.isolateModules(() => {
    device = require('./index.web').device;
  });
  return device;
}

test.each([
  [390, 844, false],
  [1440, 599, false],
  [600, 1024, true],
  [1280, 800, true],
])('a %i by %i window counts as a tablet: %s', (width, height, isTablet) => {
  expect(openWindow(width, height)).toMatchObject({ isTablet, platform: 'android' });
});
