import { defineModel } from '#/shell/store';

/** Finds, loads and applies new versions of the application. */
export const appUpgrade = defineModel({
  namespace: 'appUpgrade',
  state: {},
  effects: {
    async initUpgrade(_: object): Promise<void> {},
    async checkUpgrade(_: { payload?: { manual?: boolean; limit?: boolean } }): Promise<void> {},
  },
});

declare module '#/shell/store' {
  interface Models {
    appUpgrade: typeof appUpgrade;
  }
}
