/*
 * Follows tracking calls down to a mocked host module and looks at the record that arrives there.
 * `sent` reads the second argument of the latest call, so it has to be used right after the call
 * it is about. A fresh application and a reset mock before each test keep events and identities
 * apart.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { Global, type IdentityInfo } from './Global';
import { AppLog } from './log';
import { buildSpm, SPM_B, SPM_C, SPM_D } from './spm';
import { KivMa, spmTrackClick, spmTrackPv, trackClick } from './track';

const recordWithModel = vi.fn();
const sent = () => recordWithModel.mock.lastCall?.[1];

beforeEach(() => {
  // The reset also removes answers queued by an earlier test; code 0 is the answer that counts as
  // accepted.
  recordWithModel.mockReset().mockResolvedValue({ code: 0 });
  freshApp({ host: { KivMaModule: { recordWithModel } } });
  vi.spyOn(console, 'log').mockReturnValue();
});

/**
 * Merges into the identity at hand, so fields that a case doesn't name keep their values.
 */
const identify = (identity: Partial<Record<keyof IdentityInfo, unknown>>) =>
  Object.assign(Global, { identityInfo: { ...Global.identityInfo, ...identity } });

describe('tracking', () => {
  it('knows an event without an id by its position', () => {
    const spm = buildSpm(SPM_B.OrderSettlement, SPM_C.OrderSettlement_Confirm, SPM_D.orderConfirm);
    spmTrackClick(spm, '', '确认');
    // The id was empty, so `cls` takes the whole position code in its place.
    expect(sent()).toMatchObject({ spm: 'a0441.b004632.c00009958.orderConfirm', cls: spm, clp: '确认', pin: '' });
    spmTrackPv('a0441.b004611', '', 'OrderCheckoutView', { json_param: '{}', jsonParam: '{}' });
    expect(sent()).toMatchObject({ page_id: 'a0441.b004611', ctp: 'OrderCheckoutView' });
    // Both spellings of the JSON parameter were passed in, and no key beginning with json may
    // reach the host.
    expect(Object.keys(sent())).not.toEqual(expect.arrayContaining([expect.stringMatching(/^json/)]));
  });

  // An empty text counts as missing, as `clp` shows, and the reason lists all missing names at
  // once.
  it.each([
    ['click', { spm: 'a0441.b004611', clp: '' }, '必须参数缺失 [clp]'],
    ['order', {}, '必须参数缺失 [sale_ord_id, prod_id]'],
    ['swipe', {}, '不支持的事件类型'],
  ])('drops a "%s" with %j', (type, params, reason) => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    KivMa.recordWithModel(type, params);
    expect(recordWithModel).not.toHaveBeenCalled();
    expect(error.mock.lastCall?.[0]).toContain(reason);
  });

  it('lets the environment win over the caller, and overrides over all', () => {
    Global.pin = 'pin1';
    KivMa.recordWithModel('click', { clp: 'x', extra: { env: 'own', own: 1, bizCode: 'own' } }, { bizCode: 'B2' });
    // env came from the caller and lost to the environment, own had no rival and stayed, and
    // bizCode took the override B2.
    expect(sent()).toMatchObject({ pin: 'pin1', extra: { env: 'prd', own: 1, bizCode: 'B2', platform: 'android' } });
  });

  // A name goes along only with its code or id: a division name alone is left out, and so is
  // `bStoreName` without a `bStoreId`. Numbers become texts, 7 to "7", and a HEAD identity names
  // no department even if it has the fields.
  it.each([
    [{ userDeptType: 'REGION', divisionName: '华北' }, {}],
    [
      { userDeptType: 'REGION', divisionCode: 7, divisionName: '华北' },
      { divisionCode: '7', divisionName: '华北' },
    ],
    [
      { userDeptType: 'SHOP', shopId: 12, shopName: '一店', bStoreName: 'B' },
      { shopId: '12', shopName: '一店' },
    ],
    [{ userDeptType: 'HEAD', shopId: '12', divisionCode: '7' }, {}],
  ])('names the department of %j', (identity, fields) => {
    identify(identity);
    trackClick('id', 'label');
    const { userDeptType, divisionCode, divisionName, bStoreId, bStoreName, shopId, shopName } = sent().extra;
    const named = { divisionCode, divisionName, bStoreId, bStoreName, shopId, shopName };
    // The round trip through JSON drops the undefined fields, so that only those really sent are
    // compared.
    expect(JSON.parse(JSON.stringify(named))).toEqual(fields);
    expect(userDeptType).toBe(identity.userDeptType);
  });

  it('logs what the host refuses, and the changes between active and background', async () => {
    const logs = { i: vi.spyOn(AppLog, 'i'), w: vi.spyOn(AppLog, 'w'), e: vi.spyOn(AppLog, 'e') };
    for (const log of Object.values(logs)) log.mockReturnValue();
    // The first event is answered with code 1, which gives a warning; the second is rejected,
    // which gives an error.
    recordWithModel.mockResolvedValueOnce({ code: 1 }).mockRejectedValueOnce(new Error('gone'));
    trackClick('W_Selvo_APPStateActive', 'x');
    trackClick('id', 'x');
    // `trackClick` returns before the host has answered, so the logs have to be waited for.
    await vi.waitFor(() => expect(logs.e).toHaveBeenCalled());
    // One entry for two clicks: the app state event is logged with its parameters, the ordinary id
    // is not.
    expect(logs.i.mock.calls.map(([tag]) => tag)).toEqual(['埋点日志参数']);
    expect(logs.w.mock.calls.map(([tag]) => tag)).toEqual(['埋点上报异常']);
    expect(logs.e.mock.calls).toEqual([['埋点上报错误', new Error('gone')]]);
  });
});
