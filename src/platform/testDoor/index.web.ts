/** Lets an automated run hand in what no browser delivers: `window.vantorTest.openLink('…')`. */
export const testDoor = {
  open<Input>(name: string, take: (input: Input) => void): void {
    const page = window as { vantorTest?: Record<string, unknown> };
    page.vantorTest = { ...page.vantorTest, [name]: take };
  },
};
