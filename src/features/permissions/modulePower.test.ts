/*
 * Checks which targets of a message or notice `isHaveModulePower` allows. Each row of the table
 * pairs one jump with a single menu, so the verdict can come only from that menu or from a rule
 * that needs none. The last test leaves out the menu list altogether.
 */
import { expect, test } from 'vitest';
import { webApps } from '#/shell/config';
import { daily_questions_uuid } from '#/shell/miniApps';
import type { JumpRecord } from './jumpRecord';
import { isHaveModulePower } from './modulePower';

const page = (address: string) => encodeURIComponent(address);
/**
 * For an http address only the host is compared, so the added path and query must not spoil the
 * match.
 */
const frontCategory = page(`${webApps.frontCategory}detail?id=1`);

/**
 * Rows differ in one detail to show what decides. `ProductCart` is granted by the menu
 * `HandingOrder`, not by one of its own name, or by module M0009 when the business type is
 * "User_Negotiation". `CommonMiniApp` is refused even with a matching menu, because containers are
 * turned away first. An address of "%" can't be decoded and must give false, not throw.
 */
const cases: Array<[JumpRecord, menu: object, allowed: boolean, businessType?: string]> = [
  [{ jumpType: 'h5', targetUrl: frontCategory }, { menuRouter: 'FrontCategory' }, true],
  [{ jumpType: 'h5', targetUrl: frontCategory }, { menuRouter: 'SelfService' }, false],
  [{ jumpType: 'h5', targetUrl: page(`${webApps.selfService}?id=1`) }, { menuRouter: 'SelfService' }, true],
  [{ jumpType: 'h5', targetUrl: page('/gateway/pages/other') }, { menuRouter: 'SelfService' }, false],
  [{ jumpType: 'h5', targetUrl: page('https://e/') }, { menuRouter: 'FrontCategory' }, false],
  [{ jumpType: 'h5', targetUrl: page('https://elsewhere.example/') }, {}, false],
  [{ jumpType: 'h5', targetUrl: '%' }, {}, false],
  [{ jumpType: 'h5' }, {}, false],
  [{ jumpType: 'ostra', uuid: 'u' }, { miniAppCode: 'u' }, true],
  [{ jumpType: 'ostra', uuid: 'u' }, { miniAppCode: 'v' }, false],
  [{ jumpType: 'ostra', uuid: 'u', isSkipPermission: true }, {}, true],
  [{ jumpType: 'ostraDialog', uuid: daily_questions_uuid }, {}, true],
  [{ jumpType: 'ostra', uuid: daily_questions_uuid }, {}, false],
  [{ jumpType: 'smartComfortApp' }, { menuRouter: 'SmartComfortHome' }, true],
  [{ jumpType: 'smartComfortApp', selvoMenuRouter: 'Other' }, { menuRouter: 'SmartComfortHome' }, false],
  [{ jumpType: 'app', pageRoute: 'OrderList' }, { menuRouter: 'OrderList' }, true],
  [{ jumpType: 'app', pageRoute: 'ProductCart' }, { menuRouter: 'HandingOrder' }, true],
  [{ jumpType: 'app', pageRoute: 'ProductCart' }, { menuRouter: 'ProductCart' }, false],
  [{ jumpType: 'app', pageRoute: 'ProductCart' }, { moduleCode: 'M0009' }, true, 'User_Negotiation'],
  [{ jumpType: 'app', pageRoute: 'ProductCart' }, { moduleCode: 'M0009' }, false, 'signature_receipt'],
  [{ jumpType: 'app', pageRoute: 'CommonMiniApp', selvoMenuRouter: 'OrderList' }, { menuRouter: 'OrderList' }, false],
  [{ jumpType: 'h5', targetUrl: `${webApps.selfService}%3F@elsewhere.example/` }, { menuRouter: 'SelfService' }, false],
  [{ jumpType: 'default', flowKey: 'f' }, { menuRouter: 'mobileApproval' }, true],
  [{ jumpType: 'default', flowKey: 'f' }, {}, false],
  [{}, {}, true],
];

test.each(cases)('%o with the menu %o: %s', (jump, menu, allowed, businessType) => {
  // The row's menu is spread last, so its own `moduleCode` replaces M1, as in the M0009 rows.
  expect(isHaveModulePower([{ moduleCode: 'M1', ...menu }], jump, businessType)).toBe(allowed);
});

test('without menus only what needs none is allowed', () => {
  expect(isHaveModulePower(undefined, { jumpType: 'app', pageRoute: 'OrderList' })).toBe(false);
  // Without a `flowKey` the default branch answers true before it looks at the menus.
  expect(isHaveModulePower(undefined, { jumpType: 'default' })).toBe(true);
});
