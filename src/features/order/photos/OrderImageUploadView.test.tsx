/*
 * Renders the photo views of an order on a fresh store with played server answers. The tests cover
 * answers that arrive in the wrong order, a store that moves on to another order while the view is
 * open, and activation photos that wait in the store until they are submitted. State goes in
 * through dispatch and is checked on the screen or in the store.
 */
import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { pause, press } from '#/../tests/press';
import { OverlayHost } from '#/kit/Portal';
import OrderImageUploadView from './OrderImageUploadView';
import ProductActivationInfoView from './ProductActivationInfoView';
import type { ImageSlot } from './photoRecords';
import { ValidateTypeEnum } from './scenes';

/**
 * Two photos of at most three, which the title shows as (2/3).
 */
const papers: ImageSlot = {
  imageType: ValidateTypeEnum.CUSTOMER_PAPERS,
  imageTypeName: '证明',
  imageNumLimit: 3,
  imgUrlList: ['a', 'b'],
};

test('of private photos the one that was pressed last shows, however late the address of another arrives', async () => {
  // Holds one resolver for each requested photo, so the test decides which address arrives first.
  const waiting: Record<string, () => void> = {};
  const { dispatch } = freshApp({
    answers: {
      'app.base.oss.generateViewUrl': ({ objectIds: [id = ''] }: { objectIds: string[] }) =>
        new Promise<object>((done) => {
          waiting[id] = () => done({ data: [{ ossUrl: `/${id}.jpg` }] });
        }),
    },
  });
  // The second slot has no name, limit or photos. It still shows, with a general name and room for
  // one.
  const slots = [papers, { imageType: ValidateTypeEnum.SN_IMAGE, imageTypeName: null, imageNumLimit: null }];
  dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail: { orderId: '7', orderImgInfo: slots } });
  const { baseElement } = render(
    <>
      <OrderImageUploadView />
      <OverlayHost />
    </>,
  );
  expect(screen.getByText('证明 (2/3)')).toBeTruthy();
  expect(screen.getByText('照片 (0/1)')).toBeTruthy();
  await press(screen.getByRole('button', { name: '证明 1' }));
  await press(screen.getByRole('button', { name: '证明 2' }));
  // Both requests have to be under way before either is answered, or there would be no race to
  // test.
  await vi.waitFor(() => expect(Object.keys(waiting)).toEqual(['a', 'b']));
  await act(async () => waiting.b?.());
  await screen.findByRole('dialog');
  await act(async () => waiting.a?.());
  // Gives the late answer time to open a second dialog, if it were going to.
  await pause();
  expect(screen.getAllByRole('dialog')).toHaveLength(1);
  expect(baseElement.innerHTML).toContain('/b.jpg');
});

test('the photos stay those of their order when another one was opened above', async () => {
  const { dispatch } = freshApp();
  // Wrapped in act, so the view has rendered the change before the next line looks at it.
  const put = (masterOrderDetail: object) =>
    act(() => void dispatch({ type: 'OrderManage/setMasterOrderDetail', masterOrderDetail }));
  const orderImgInfo = (imgUrlList: string[]) => [{ ...papers, imgUrlList }];
  put({ orderId: '7', orderImgInfo: orderImgInfo(['a']) });
  render(<OrderImageUploadView />);
  // Neither another order nor an empty one may change what is shown. New data for order 7 must
  // still come through.
  put({ orderId: '8' });
  put({});
  expect(screen.getByText('证明 (1/3)')).toBeTruthy();
  put({ orderId: '7', orderImgInfo: orderImgInfo(['a', 'b']) });
  expect(screen.getByText('证明 (2/3)')).toBeTruthy();
});

test('photos of an activation stay until they are submitted', async () => {
  const { dispatch, getState, calls } = freshApp({ answers: { 'app.ordering.image.saveAndBind': {} } });
  const photos = [9, 10, 11].map((imageType) => ({ imageType, businessOrderNum: '7', imageUrl: `/${imageType}.jpg` }));
  // It shares imageType 9 with a photo of order 7, so only the order number tells them apart.
  const other = { imageType: 9, businessOrderNum: '8', imageUrl: '/8.jpg' };
  dispatch({ type: 'OrderManage/setActivationImagesInfo', activationImagesInfo: [...photos, other] });
  const kept = () => getState().OrderManage.activationImagesInfo;
  // Leaving the view without submitting must not clear anything.
  render(<ProductActivationInfoView orderId="7" />).unmount();
  expect(kept()).toEqual([...photos, other]);
  render(<ProductActivationInfoView orderId="7" />);
  await press('提交照片');
  await vi.waitFor(() => expect(kept()).toEqual([other]));
  // Arrays have to match in length here, so this also proves that the photo of order 8 wasn't sent
  // along.
  expect(calls.at(-1)?.params).toMatchObject({ batchSaveAndBind: photos });
});
