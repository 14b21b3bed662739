import { renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { type Fresh, freshApp } from '#/../tests/freshApp';
import { KivLoading } from '#/components/dialog/KivLoading';
import { KivToast } from '#/components/dialog/KivToast';
import { interruptSale } from '#/features/session/waitingSales';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { useUpload } from './camera/useUpload';
import type { PhotoBlob } from './photoRecords';
import { OCRCameraSourceEnum, type PurposeName } from './purposes';
import { configurableGenericScene } from './scenes';

const [OLD, BASE] = ['app.file.oss.generatePreSignUrl', 'app.base.oss.generatePreSignUrl'];
const [CHECK, NEW_CHECK] = ['app.ordering.image.validate', 'app.ordering.image.validateByConfig'];
const [BIND, VIEW] = ['app.ordering.image.saveAndBind', 'app.base.oss.generateViewUrl'];

vi.mock('./uriToBlob', () => ({ uriToBlob: async () => photo() }));

const toasts: string[] = [];
const storage = vi.fn();
beforeEach(() => {
  toasts.length = 0;
  storage.mockReset();
  storage.mockReturnValue('');
  vi.spyOn(KivToast, 'showString').mockImplementation((text) => void toasts.push(text));
});

/** Storage answers a PUT by itself, beside the gateway. */
function open(answers: Fresh['answers']) {
  const app = freshApp({
    answers: {
      [OLD]: {
        data: { imageKey: 'k', preSignUrl: '/put', imageUrl: 'u', internalPreSignUrl: 'i', imageBucket: 'b' },
      },
      [BASE]: { data: [{ objectKey: 'k', preSignUrl: '/put', ossUrl: 'u', ossInternalUrl: 'i', objectId: 'o' }] },
      [CHECK]: {},
      [NEW_CHECK]: {},
      [BIND]: {},
      ...answers,
    },
  });
  const Gateway = XMLHttpRequest;
  vi.stubGlobal(
    'XMLHttpRequest',
    class extends Gateway {
      private isPut = false;
      override open(method: string, url: string) {
        this.isPut = method === 'PUT';
        super.open(method, url);
      }
      override getAllResponseHeaders() {
        return this.isPut ? 'etag: "abc"\r\n' : super.getAllResponseHeaders();
      }
      override send(body?: XMLHttpRequestBodyInit) {
        if (!this.isPut) return super.send(body);
        Object.assign(this, { status: 200, response: storage() });
        this.onload?.({} as ProgressEvent);
      }
    },
  );
  const paramsOf = (id: string) => app.calls.filter(({ functionId }) => functionId === id).map(({ params }) => params);
  return { ...app, paramsOf, state: () => app.getState().OrderManage };
}

const photo = (name = 'receipt.final.png'): PhotoBlob => Object.assign(new Blob(['x']), { data: { name } });
function payloadFor(name: PurposeName) {
  const { preSignUrlBusinessType: businessType, saveBindParams } = OCRCameraSourceEnum()[name];
  return { businessType, saveBindParams, blob: photo(), orderId: '7' };
}
const refusal = (resCode: string, code = '200') => ({
  success: false,
  code,
  resCode,
  message: '不清晰',
  data: [{ code: 'A' }, { code: 'B' }],
});

test('a receipt is checked for its root order, bound to its own, and only then the next photo may follow', async () => {
  let answer = () => {};
  const { dispatch, paramsOf, state } = open({
    [BIND]: () => new Promise<object>((done) => (answer = () => done({}))),
  });
  const order: string[] = [];
  const upload = dispatch({
    type: 'OrderManage/uploadPicAndBind',
    payload: { ...payloadFor('uploadSalesSlip'), rootOrderId: '1', customerName: '陆沉' },
    callBack: () => order.push('bound'),
    finishCallback: () => order.push('free'),
  });
  await vi.waitFor(() => expect(paramsOf(BIND)).toHaveLength(1));
  expect([order, KivLoading.isLoading()]).toEqual([[], true]);
  answer();
  await upload;
  expect([order, KivLoading.isLoading(), state().bindParams]).toEqual([['bound', 'free'], false, {}]);
  expect(paramsOf(CHECK)).toMatchObject([{ type: 2, orderId: '1', externalFormCode: '7', imageHash: 'abc' }]);
  expect(paramsOf(BIND)).toMatchObject([{ businessOrderNum: '7', businessType: 1, imageType: 2, imageHash: 'abc' }]);
});

test.each([
  ['uploadPicAndBind', 'RV7037', '200', true],
  ['uploadPicAndBind', '', '2010687', true],
  ['uploadPicAndBind', 'RV7043', '200', false],
  ['uploadPicAndBindNew', 'RV7037', '200', false],
  ['uploadPicAndBindNew', 'RA9844', '200', true],
] as const)('%s, refused with %s %s: the user may choose: %s', async (effect, resCode, code, mayChoose) => {
  const { dispatch, paramsOf } = open({ [CHECK]: refusal(resCode, code) });
  const selfChoiceCallBack = vi.fn();
  await dispatch({
    type: `OrderManage/${effect}`,
    payload: payloadFor('uploadSelfPickUpProduct'),
    selfChoiceCallBack,
  });
  expect([selfChoiceCallBack.mock.calls.length, toasts.length]).toEqual(mayChoose ? [1, 0] : [0, 1]);
  expect(paramsOf(BIND)).toEqual([]);
  if (!mayChoose) return;
  await dispatch({ type: 'OrderManage/bind' });
  expect(paramsOf(BIND)).toMatchObject([{ businessOrderNum: '7', validFlag: 'A,B' }]);
});

test('a photo that storage refuses is bound to nothing; sent again after a lost answer, it keeps its key', async () => {
  let isBroken = true;
  const lost = () => {
    if (isBroken) throw new Error();
    return {};
  };
  const { dispatch, paramsOf } = open({ [BIND]: lost });
  const payload = payloadFor('uploadSelfPickUpProduct');
  const callBack = vi.fn();
  const upload = () => dispatch({ type: 'OrderManage/uploadPicAndBind', payload, callBack });
  storage.mockReturnValueOnce('<Error/>');
  await upload();
  expect([toasts, paramsOf(CHECK)]).toEqual([['照片上传失败，请重试'], []]);
  await upload();
  expect(callBack).not.toHaveBeenCalled();
  isBroken = false;
  await upload();
  expect(callBack).toHaveBeenCalledOnce();
  expect(storage).toHaveBeenCalledTimes(2);
});

test('a private photo is bound by its id and checked by an address to view it', async () => {
  const { dispatch, paramsOf } = open({ [VIEW]: { data: [{ ossUrl: 'seen' }] } });
  const payload = { ...payloadFor('uploadSalesSlip'), isSensitive: true, imageCheckSwitch: true, oldImageKey: 'old' };
  await dispatch({ type: 'OrderManage/uploadPicAndBindNew', payload });
  expect(paramsOf(BASE)).toMatchObject([{ fileNames: ['receipt.jpg'] }]);
  expect(paramsOf(NEW_CHECK)).toMatchObject([{ ossUrl: 'seen', clientType: 1 }]);
  expect(paramsOf(BIND)).toMatchObject([
    { imageUrl: 'o', imageInternalUrl: 'o', originalImageUrl: 'old', rebindFlag: true, newVersionFlag: true },
  ]);
});

test('photos of an activation: one of each kind for an order', async () => {
  const { dispatch, state } = open({});
  const kept = (imageType: number, businessOrderNum: string) => ({ imageType, businessOrderNum, imageKey: 'old' });
  dispatch({
    type: 'OrderManage/setActivationImagesInfo',
    activationImagesInfo: [kept(9, '7'), kept(10, '7'), kept(11, '6')],
  });
  await dispatch({ type: 'OrderManage/uploadPic', payload: payloadFor('productUrl') });
  expect(state().activationImagesInfo).toMatchObject([kept(10, '7'), kept(11, '6'), { imageType: 9, imageKey: 'k' }]);
});

test('no purpose has the key of the places that the gateway arranges', () => {
  expect(Object.values(OCRCameraSourceEnum()).map(({ key }) => key)).toEqual([0, 1, 2, 3, 4, 5, 6, 7]);
  expect(configurableGenericScene).toBeGreaterThan(7);
});

test.each([
  ['is bound', {}, [1, 0]],
  ['may be bound though the answer got lost', { success: false }, [0, 1]],
])('an order whose photo %s is told once', async (_, answer, told) => {
  open({ [BIND]: answer });
  const [backFunc, refresh] = [vi.fn(), vi.fn()];
  const picture = { getFourInOneValidateParams: () => null, resumePreview: () => {} };
  const purpose = OCRCameraSourceEnum().uploadSalesSlip;
  const { result, unmount } = renderHook(() => useUpload(purpose, { orderId: '7', backFunc, refresh }, picture));
  await result.current.uploadPic('file');
  unmount();
  expect([backFunc.mock.calls.length, refresh.mock.calls.length]).toEqual(told);
});

test('a photo is bound to its order, though a notice has led to other photos before storage answers', async () => {
  let come = () => {};
  const check = new Promise<object>((done) => {
    come = () => done({});
  });
  const { dispatch, paramsOf } = open({ [CHECK]: check });
  const picture = { getFourInOneValidateParams: () => null, resumePreview: () => {} };
  const purpose = OCRCameraSourceEnum().uploadPhoneActivationProduct;
  const { result } = renderHook(() => useUpload(purpose, { orderId: '7' }, picture), { wrapper: SaleOfPage });
  const upload = result.current.uploadPic('file');
  await vi.waitFor(() => expect(paramsOf(CHECK)).toHaveLength(1));
  interruptSale();
  dispatch({ type: 'OrderManage/setCommonImagesInfo', commonImagesInfo: { businessOrderNum: '8' } });
  come();
  await upload;
  await vi.waitFor(() => expect(paramsOf(BIND)).toMatchObject([{ businessOrderNum: '7' }]));
});
