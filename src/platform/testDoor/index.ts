/** A phone's automated runs send links and notifications through the system itself. */
export const testDoor = {
  open<Input>(_name: string, _take: (input: Input) => void): void {},
};
