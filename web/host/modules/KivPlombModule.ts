import type { KivPlombModule } from '#/net/native/KivPlomb';

/** No operations desk reads along here; the host's own log has every entry. */
export default {
  plomb() {},
  updateAccountId() {},
  updateUUID() {},
} satisfies KivPlombModule;
