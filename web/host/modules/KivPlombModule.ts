import type { KivPlombModule } from '#/host/KivPlomb';

/** No operations desk reads along here; the host's own log has every entry. */
export default {
  plomb() {},
  updateAccountId() {},
  updateUUID() {},
} satisfies KivPlombModule;
