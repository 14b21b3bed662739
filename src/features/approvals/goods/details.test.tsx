/*
 * Renders the detail pages of a transfer and of an internal delivery with the same steps. Number
 * and state are given only as props, the goods only in the answers of the service, so both have to
 * be on the page for a case to pass.
 */
import { cleanup, render, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { press } from '#/../tests/press';
import InternalDeliveryDetailView from '../delivery/InternalDeliveryDetailView';
import TransferDetailView from '../transfer/TransferDetailView';

beforeEach(cleanup);

/**
 * Neither answer holds a number or a state: a page that took those from its detail alone would
 * fail here.
 */
const details = {
  'app.stkMove.detail': { data: { stkMoveDetailDtsDtoRsList: [{ outSkuId: '7', skuName: '空调' }] } },
  'app.internalAllo.queryPoPlanDetail': { data: { poPlanItemDtoList: [{ skuId: '7', skuName: '空调' }] } },
};

it.each([
  ['transfer', <TransferDetailView key="1" transfer={{ moveNo: 'DH1', applyStatus: 0, applyStatusName: '待审批' }} />],
  ['order', <InternalDeliveryDetailView key="2" plan={{ poPlanNo: 'NB1', flwStatus: 1, flwStatusStr: '待审批' }} />],
])('the detail of a %s tells what the list knows, beside its own goods', async (_, page) => {
  const { dispatch } = freshApp({ answers: details });
  // Puts a loaded store with an id in place before the page is rendered.
  dispatch({
    type: 'Common/updateState',
    payload: { userInfo: { shopId: 1 }, shopInfo: { id: 1 }, shopInfoLoadFinish: true },
  });
  render(page);
  await screen.findByText('待审批');
  expect(screen.getByText(/^(DH1|NB1)$/)).toBeTruthy();
  await press('1 种');
  expect(screen.getByText('空调')).toBeTruthy();
});
