/*
 * Checks the tenant rules of this folder: the request for the code, and what three of its
 * components show. Two tests at the end cover area codes and phone lengths. Tenants are switched
 * by writing to the shared Global, which the code under test reads when called, so the tenant has
 * to be set before rendering or calling.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { getPhoneInputMaxLength, normalizeAreaCodeFor4Digits } from '../areaCode/areaCodes';
import { type AuthorizationScene, customerAuthGetQRCodeParamsByTenant } from './authCodeRequest';
import { CustomerAuthBottomTipByTenant } from './CustomerAuthBottomTipByTenant';
import { CustomerAuthFirstInitGuidByTenant } from './CustomerAuthFirstInitGuidByTenant';
import { CustomerListTabBarByTenant } from './CustomerListTabBarByTenant';

// Runs before each test because the tests write to the shared Global, and one test's tenant must
// not reach the next.
beforeEach(() => {
  freshApp();
});

const scene = { businessTypeCode: '1', authorizedScene: 4, content: '{"shopId":12}' };

// Content is compared as text, so the order of its keys matters: shopId comes first and
// authorizedScene 4 is added behind it. Broken JSON counts as an empty record, which leaves
// authorizedScene alone. T1 gets the scene back unchanged, with authorizedScene still at the top
// level. With no scene, JSON.stringify drops the undefined authorizedScene and gives '{}'.
it.each<[string, AuthorizationScene | undefined, object]>([
  ['F0', scene, { businessTypeCode: '1', qrCodeType: 1, content: '{"shopId":12,"authorizedScene":4}' }],
  [
    'T3',
    { ...scene, content: { shopId: 12 } },
    { businessTypeCode: '1', qrCodeType: 2, content: '{"shopId":12,"authorizedScene":4}' },
  ],
  ['T4', { ...scene, content: '{broken' }, { businessTypeCode: '1', qrCodeType: 1, content: '{"authorizedScene":4}' }],
  ['T1', scene, scene],
  ['', undefined, { qrCodeType: 1, content: '{}' }],
])('the authorization code of tenant "%s" for %j', (tenant, asked, expected) => {
  Global.identityInfo.currTenant = tenant;
  expect(customerAuthGetQRCodeParamsByTenant({ scene: asked, authorizedTool: 1 })).toEqual({
    ...expected,
    authorizedTool: 1,
  });
});

describe('the pages of authorized customers', () => {
  // T1 is the odd row: although needReload is set, it shows the usual request to scan, since its
  // reload tip is switched off.
  it.each([
    // tenant, tabs, tip when the code failed, guide on the first visit
    ['F0', 2, /刷新/, true],
    ['T1', 0, /请顾客扫码授权/, false],
    ['T3', 2, /刷新/, false],
    ['T4', 2, /刷新/, false],
  ])('of tenant %s', (tenant, tabs, tip, hasGuide) => {
    Global.identityInfo.currTenant = tenant;
    render(
      <>
        <CustomerListTabBarByTenant onChange={() => undefined} />
        <CustomerAuthBottomTipByTenant needReload />
        <CustomerAuthFirstInitGuidByTenant visible />
      </>,
    );
    // The queryAll form returns an empty list where getAll would throw, which the T1 row with its
    // 0 tabs needs.
    expect(screen.queryAllByRole('tab')).toHaveLength(tabs);
    expect(screen.queryAllByText(tip)).toHaveLength(1);
    expect(screen.queryByText('我知道了') !== null).toBe(hasGuide);
  });

  // Also covers `text` standing in for a missing `label`.
  it('leave out tabs that are empty', () => {
    render(
      <CustomerListTabBarByTenant options={[null, { value: 2, text: () => '其他' }]} onChange={() => undefined} />,
    );
    expect(screen.getAllByRole('tab').map((tab) => tab.textContent)).toEqual(['其他']);
  });
});

// Numbers and text are both taken. Spaces and the plus sign go, and zeros fill up to four digits,
// so ' +852 ' becomes '0852'. Five digits are not cut, and nothing stays nothing.
it.each([
  [86, '0086'],
  [' +852 ', '0852'],
  ['', ''],
  [undefined, ''],
  ['12345', '12345'],
])('area code %s is %s', (code, expected) => expect(normalizeAreaCodeFor4Digits(code)).toBe(expected));

// A tenant given as argument wins over the current one; without it the current one decides, hence
// 11 before the switch and 8 after it.
it('asks for as many digits as the tenant has', () => {
  expect([getPhoneInputMaxLength(), getPhoneInputMaxLength('T4')]).toEqual([11, 8]);
  Global.identityInfo.currTenant = 'T4';
  expect(getPhoneInputMaxLength()).toBe(8);
});
