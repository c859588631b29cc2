beforeAll(() => {
  const location = { pathname: '/', search: '', hash: '', href: 'http://localhost/' };
  Object.assign(globalThis.window, { open: jest.fn(), location });
});

test('only addresses that a browser opens safely leave the page', async () => {
  const { links } = require('./index.web');
  await links.open('https://example.com/a');
  expect(window.open).toHaveBeenCalledWith(
    'https://example.com/a',
    '_blank',
    'noopener,noreferrer',
  );
  for (const url of ['javascript:alert(1)', 'vantor://home', 'nonsense']) {
    await expect(links.open(url)).rejects.toThrow();
    expect(await links.canOpen(url)).toBe(false);
  }
  expect(await links.getInitialUrl()).toBeNull();
});
