/*
 * Takes the call about accepted privacy terms and does nothing.
 */
import type { KivPrivacyModule } from '#/host/Privacy';

export default { setAcceptPrivacy() {} } satisfies KivPrivacyModule;
