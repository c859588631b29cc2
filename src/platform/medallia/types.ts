export interface MedalliaSdk {
  initialize(token: string): Promise<unknown>;
  showForm(formId: string): Promise<unknown>;
}
