import type { KivPrivacyModule } from '#/net/native/Privacy';

export default { setAcceptPrivacy() {} } satisfies KivPrivacyModule;
