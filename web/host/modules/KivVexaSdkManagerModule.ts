import type { KivVexaSdkManagerModule } from '#/host/KivVexaSdkManager';

/** A browser has no SDKs that would want to know. */
export default {
  async updateUserId() {},
  async updateUuid() {},
  async updateUUID() {},
} satisfies KivVexaSdkManagerModule;
