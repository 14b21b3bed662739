/*
 * Checks the tenant tables of the product pages together: one row for each tenant holds what all
 * the getters should answer. Every test starts from a fresh app with a mocked native code drawer,
 * then sets the tenant on Global before it calls anything.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global } from '#/shell/Global';
import { buildBrandParamByTenant } from './brandParam';
import {
  getProductCarToDeatilByTenantConfig,
  isPreOccupyEnabledByTenant,
  isRecycleServiceEnabledByTenant,
} from './detailTenant';
import { getProductShareImageByTenant, getQrCodeConfigByTenant, getShareChannelConfigByTenant } from './shareTenant';

/**
 * Stands outside beforeEach so that the tests can read its calls; hence it must be cleared each
 * time, or calls of earlier tests would count.
 */
const createQRCodeImage = vi.fn(async () => 'drawn');
beforeEach(() => {
  freshApp({ host: { KivNativeUtil: { createQRCodeImage } } });
  createQRCodeImage.mockClear();
});

describe('the product pages', () => {
  // The first row, with an empty tenant, shows the defaults. The order of the columns must match
  // the array that is compared below.
  it.each([
    // tenant, cart to detail, recycle, on hold, code type, WeCom, link, brands
    ['', false, false, false, 2, true, false, { brandName: 'A|=|B' }],
    ['F0', false, false, true, 2, true, false, { brandName: 'A|=|B' }],
    ['T1', false, false, false, 2, false, false, { brandName: 'A|=|B' }],
    ['T3', false, false, false, 2, true, false, { brandName: 'A|=|B' }],
    ['T4', true, true, false, 1, false, true, { brandIds: '3,5' }],
  ])('of tenant "%s"', (tenant, ...expected) => {
    Global.identityInfo.currTenant = tenant;
    const { workWechat, copyLink } = getShareChannelConfigByTenant();
    const brands = [
      { brandId: '3', brandName: 'A' },
      { brandId: '5', brandName: 'B' },
    ];
    const { enableProductCarToDetail: toDetail, showProductCarEntranceInDetail: toCart } =
      getProductCarToDeatilByTenantConfig();
    // The two cart flags are each other's opposite for every tenant, so the rows list only the
    // first.
    expect(toCart).toBe(!toDetail);
    expect([
      toDetail,
      isRecycleServiceEnabledByTenant(),
      isPreOccupyEnabledByTenant(),
      getQrCodeConfigByTenant(),
      workWechat,
      copyLink,
      buildBrandParamByTenant(brands),
    ]).toEqual(expected);
    // Without brands neither brandIds nor brandName may be sent, whichever the tenant uses.
    expect(buildBrandParamByTenant([])).toEqual({});
  });

  it('collect no old machines on terminals', () => {
    // T4 is the tenant that has the service, so only the terminal flag can turn it off here.
    Global.identityInfo.currTenant = 'T4';
    Global.isPosDevice = true;
    expect(isRecycleServiceEnabledByTenant()).toBe(false);
  });

  it('share a drawn code, or the picture that came', async () => {
    const share = { skuId: '1', qrCodeUrl: 'https://a', imagePrefix: '/p/', image: 'a.png' };
    await getProductShareImageByTenant(share);
    await getProductShareImageByTenant(share, { width: 214, logo: { uri: 'logo' } });
    // The host receives link, width and the logo's uri one by one, though the share code passes a
    // single object. The first call shows the default width of 144.
    expect(createQRCodeImage.mock.calls).toEqual([
      ['https://a', 144, undefined],
      ['https://a', 214, 'logo'],
    ]);
    Global.identityInfo.currTenant = 'T3';
    // The joined picture is a plain text, not a promise, so nothing is awaited.
    expect(getProductShareImageByTenant(share)).toBe('/p/a.png');
  });
});
