/*
 * Checks when the detail view offers to revoke a verification, and what it shows once that is
 * done. Each case prepares the service answers, renders the view with a record as the list would
 * pass it, and reads the resulting screen.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import type { VerificationRecord } from '../couponRecords';
import { VexacouponStatusCodeEnum as COUPON, verifyStatusEnum } from '../enums';
import VerifyCouponDetailView from './VerifyCouponDetailView';

const record: VerificationRecord = {
  channelId: '20',
  verificationId: '1',
  verifyStatus: verifyStatusEnum.VERIFIED,
  activityTypeCode: '10',
};

it.each([
  [{ revokeAble: true }, {}, true],
  [{ revokeAble: false }, {}, false],
  [{ revokeAble: true }, { verifyStatus: verifyStatusEnum.REVOKED }, false],
  [{ revokeAble: true }, { vexaCouponInfo: { couponStatusCode: COUPON.DELETED } }, false],
  // Some services send codes as numbers.
  [{ revokeAble: true }, { verifyStatus: 20 }, false],
])('with %j in the list and %j in the detail, it can be revoked: %s', async (listed, detail, isOffered) => {
  const data = { customerPhone: '138****0001', ...detail };
  freshApp({ answers: { 'app.groupon.getVerificationDetail': { data } } });
  render(<VerifyCouponDetailView verificationItem={{ ...record, ...listed }} />);
  // The phone number stands in the detail answer and not in the record, so finding it proves that
  // loading is over. Without this wait, the cases that expect no button would already pass on the
  // placeholder.
  await screen.findByText('138****0001');
  expect(screen.queryAllByText('撤销核销')).toHaveLength(isOffered ? 1 : 0);
});

it('shows what was taken back as such, also where the detail is silent about it', async () => {
  const answers = {
    'app.groupon.getVerificationDetail': { data: { customerPin: 'su_wan' } },
    'app.groupon.revokeCoupon': { data: true },
  };
  freshApp({ answers });
  render(<VerifyCouponDetailView verificationItem={{ ...record, verifyStatusName: '已核销', revokeAble: true }} />);
  render(<OverlayHost />);
  await press('撤销核销');
  await press('确认');
  // The detail answer has no verifyStatus, before or after revoking, so this text has to come from
  // the view's own copy of the record.
  await screen.findByText('已撤销');
  expect(screen.queryByText('撤销核销')).toBeNull();
});
