import { render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import type { KivAreaSelectProps } from '#/components/area/KivAreaSelect';
import type { Area } from '#/components/area/records';
import { Global } from '#/shell/Global';
import { buildBrandParamByTenant } from './brandParam';
import {
  getProductCarToDeatilByTenantConfig,
  isPreOccupyEnabledByTenant,
  isRecycleServiceEnabledByTenant,
} from './detailTenant';
import { KivAreaSelectByTenant } from './KivAreaSelectByTenant';
import { getProductShareImageByTenant, getQrCodeConfigByTenant, getShareChannelConfigByTenant } from './shareTenant';

const createQRCodeImage = vi.fn(async () => 'drawn');
beforeEach(() => {
  freshApp({ host: { KivNativeUtil: { createQRCodeImage } } });
  createQRCodeImage.mockClear();
});

describe('the product pages', () => {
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
    expect(buildBrandParamByTenant([])).toEqual({});
  });

  it('collect no old machines on terminals', () => {
    Global.identityInfo.currTenant = 'T4';
    Global.isPosDevice = true;
    expect(isRecycleServiceEnabledByTenant()).toBe(false);
  });

  it('share a drawn code, or the picture that came', async () => {
    const share = { skuId: '1', qrCodeUrl: 'https://a', imagePrefix: '/p/', image: 'a.png' };
    await getProductShareImageByTenant(share);
    await getProductShareImageByTenant(share, { width: 214, logo: { uri: 'logo' } });
    expect(createQRCodeImage.mock.calls).toEqual([
      ['https://a', 144, undefined],
      ['https://a', 214, 'logo'],
    ]);
    Global.identityInfo.currTenant = 'T3';
    expect(getProductShareImageByTenant(share)).toBe('/p/a.png');
  });
});

describe('the area picker in Hong Kong', () => {
  const provinces: Area[] = [
    { areaId: 330000, name: '浙江省' },
    { areaId: 52993, name: '港澳' },
  ];
  const city = [{ areaId: 52994, name: '中国香港' }];
  const props: KivAreaSelectProps = {
    async: true,
    getCity: (_, receive) => receive(city),
    getCounties: (_, __, receive) => receive([{ areaId: 810101, name: '中西区' }]),
  };
  const shown = () => screen.queryAllByRole('radio').map((area) => area.textContent);

  it.each([
    ['T4', ['0', '0', '0', '0'], ['中西区']],
    ['T4', ['0', 330100, '0', '0'], ['浙江省', '港澳']],
    ['F0', [], ['浙江省', '港澳']],
  ])('tenant %s with %j saved shows %j', (tenant, savedRegionArr, areas) => {
    Global.identityInfo.currTenant = tenant;
    const { rerender } = render(<KivAreaSelectByTenant {...props} savedRegionArr={savedRegionArr} />);
    expect(shown()).toEqual([]);
    rerender(<KivAreaSelectByTenant {...props} savedRegionArr={savedRegionArr} availableRegions={provinces} />);
    expect(shown()).toEqual(areas);
  });

  it('is an ordinary one when Hong Kong is not among the areas', () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    Global.identityInfo.currTenant = 'T4';
    render(<KivAreaSelectByTenant {...props} availableRegions={provinces.slice(0, 1)} />);
    expect(warn).toHaveBeenCalledWith('[KivAreaSelectByTenant] 未找到港澳选项，无法执行预选');
    expect(shown()).toEqual(['浙江省']);
    warn.mockRestore();
  });
});
