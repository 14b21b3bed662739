/*
 * Answers uploads by path: `upload` looks the path up in a table of services, tests the login and
 * wraps what the service returns. The picture services store the bytes under a new key and return
 * it with a viewing address. The card services return fixed text without reading the request.
 */
import { randomUUID } from 'node:crypto';
import { callCookies, signedIn } from './access';
import { keepFile, uploadAddress, viewAddress } from './files';

/** Reads the form text of a card, or keeps the picture of a form with a file. */
const services: Record<string, (request: Request) => Promise<object>> = {
  '/file/upload': (request) => keepPicture(request),
  '/privacy/image/upload': (request) => keepPicture(request, true),
  '/ocr/idCard': async () => ({
    name: '王小明',
    idNum: '110101199003070038',
    birth: '1990-03-07',
    address: '北京市东城区和平路 1 号',
    imageId: randomUUID(),
    authority: '北京市公安局东城分局',
  }),
  '/ocr/BankCard': async () => ({ cardNo: '6200000000000000007' }),
};

async function keepPicture(request: Request, isPrivate = false): Promise<object> {
  const form = (await request.formData()) as unknown as Map<string, File | string>;
  const file = form.get('imageFile');
  // A plain text field under this name arrives as a string, so it is refused like a missing file.
  if (!file || typeof file === 'string') throw new Error('No file');
  const { name: imageKey } = uploadAddress('jpg', isPrivate);
  keepFile(imageKey, new Uint8Array(await file.arrayBuffer()));
  return { imageKey, imgAccessUrl: viewAddress(imageKey) };
}

/** The file-upload service: pictures and the reading of cards. */
export async function upload(request: Request, path: string): Promise<Response> {
  // Own keys only, so a path such as "constructor" finds no service.
  const service = Object.hasOwn(services, path) ? services[path] : undefined;
  if (!service) return Response.json({ success: false, message: `No upload "${path}".` }, { status: 404 });
  if (!signedIn(callCookies(request))) return Response.json({ success: false, code: '401', message: '登录已过期' });
  try {
    // Awaited inside the try, so that a service's rejection becomes the answer below.
    return Response.json({ success: true, code: '200', data: await service(request) });
  } catch {
    return Response.json({ success: false, code: '400', message: '图片上传失败，请重试' });
  }
}
