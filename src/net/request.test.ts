/*
 * Sends calls through `request` and checks which back end they reach and what result comes back.
 * The first test gets its answers from a table handed to `freshApp` and reads the recorded calls;
 * the others use `start`, which sets up the application, then the connection, then the login.
 * Uploads are judged by their result and, for the pre-signed address, by reading the stored file
 * again.
 */
import { expect, it, vi } from 'vitest';
import { uploadAddress } from '#/../gateway/core/files';
import { qrPicture } from '#/../gateway/core/qrPicture';
import { demoCards } from '#/../gateway/results/data/demoCards';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway, signIn } from '#/../tests/localGateway';
import { t } from '#/i18n/i18n';
import { formText } from '#/shell/http';
import { request } from './request';

serveGateway();

function start() {
  freshApp();
  connect();
  signIn();
}

it('calls the same gateway function by either form', async () => {
  const app = freshApp({ answers: { 'app.address.list': ({ page }) => ({ data: [page] }) } });
  const byId = await request({ functionId: 'app.address.list', method: 'GET', params: { page: 2 } });
  const byUrl = await request({ sys: 'tarnGW', url: 'app.address.list', method: 'GET', data: { page: 2 } });
  expect(byId).toMatchObject({ success: true, data: [2] });
  expect(byUrl).toEqual(byId);
  // Both forms leave the same record: `url` has become `functionId`, `data` has become `params`,
  // and `sys` is taken out on the way.
  expect(app.calls).toEqual(Array(2).fill({ functionId: 'app.address.list', params: { page: 2 } }));
});

it('puts a file to its pre-signed address, and knows when that failed', async () => {
  start();
  const { uploadUrl, url } = uploadAddress('png');
  const upload = (baseURL: string) =>
    request({
      sys: 'kivfileUploadWithUrl',
      headers: { 'content-type': 'image/png' },
      baseURL,
      url: '',
      data: 'picture',
    });
  const { data, headers } = await upload(uploadUrl);
  expect([data, headers]).toEqual(['', expect.objectContaining({ etag: expect.stringMatching(/^"[\w-]+"$/) })]);
  // Reading the file back shows that its content was stored, not merely that the put was answered.
  expect(await (await fetch(new URL(url, location.href))).text()).toBe('picture');

  // A refused put is a result too, and `data` still holds what the server answered.
  const refused = await upload(`${url}?ticket=forged`);
  expect(refused).toMatchObject({ success: false, resCodeToMessage: t('requestError') });
  expect(refused.data).toBeTruthy();
});

it('uploads pictures and has cards read', async () => {
  start();
  // `blob:a` is no real object URL, so `fetch` yields fixed bytes for whatever address it gets.
  vi.stubGlobal('fetch', async () => new Response('picture'));
  const picture = { name: 'imageFile', fileName: 'a.jpg', mimeType: 'image/jpg', path: 'blob:a', params: { docId: 3 } };
  const kept = await request({
    sys: 'fileUploadHB',
    hostType: 'fileUploadHostUrl',
    url: '/privacy/image/upload',
    ...picture,
  });
  expect(kept).toMatchObject({ success: true, data: { imageKey: expect.stringMatching(/\.jpg$/) } });

  const card = await request({
    sys: 'kivfileUpload',
    hostType: 'fileUploadHostUrl',
    url: '/ocr/BankCard',
    data: formText({ body: JSON.stringify({ imageBase64: qrPicture(demoCards.bank) }) }),
  });
  expect(card).toMatchObject({ success: true, data: { cardNo: expect.any(String) } });
});
