import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { VexacouponStatusCodeEnum as COUPON, verifyStatusEnum } from '../enums';
import type { VerificationDetail, VerificationRecord } from '../records';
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
])('with %j in the list and %j in the detail, it can be revoked: %s', async (listed, detail, isOffered) => {
  const data = { customerPhone: '138****0001', ...detail } as Partial<VerificationDetail>;
  freshApp({ answers: { 'app.groupon.getVerificationDetail': { data } } });
  render(<VerifyCouponDetailView verificationItem={{ ...record, ...listed }} />);
  await screen.findByText('138****0001');
  expect(screen.queryAllByText('撤销核销')).toHaveLength(isOffered ? 1 : 0);
});
