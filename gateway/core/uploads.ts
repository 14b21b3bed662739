/*
 * Answers the upload paths: finds the service, asks for a login, runs the service and wraps its
 * result as JSON. A service refuses by throwing, which is logged and answered with code 400 in the
 * body. That answer and the 401 for a missing login keep HTTP status 200; an unknown path gets a
 * real 404.
 */
import { readBankCard, readIdCard } from '../results/cardReading';
import { callCookies, signedIn } from './access';
import { keepFile, uploadAddress, viewAddress } from './files';
import type { Answer } from './types';

/** Reads the form text of a card, or keeps the picture of a form with a file. */
const services: Record<string, (request: Request, pin: string) => Promise<Answer>> = {
  '/file/upload': async (request) => ({ data: await keepPicture(request) }),
  '/privacy/image/upload': async (request) => ({ data: await keepPicture(request, true) }),
  '/ocr/idCard': readIdCard,
  '/ocr/BankCard': readBankCard,
  async '/commission/idCard'(request) {
    const { imageKey, imgAccessUrl: accessUrl } = await keepPicture(request, true);
    return { data: { businessNo: `idCard,selvo,${imageKey}`, accessUrl } };
  },
};

async function keepPicture(request: Request, isPrivate = false) {
  const form = (await request.formData()) as unknown as Map<string, File | string>;
  const file = form.get('imageFile');
  // A text field of this name is refused like a missing one.
  if (!file || typeof file === 'string') throw new Error('No file');
  const { name: imageKey } = uploadAddress('jpg', isPrivate);
  keepFile(imageKey, new Uint8Array(await file.arrayBuffer()));
  return { imageKey, imgAccessUrl: viewAddress(imageKey) };
}

/**
 * Own keys only: an inherited name such as `toString` is no service.
 */
export const isUpload = (path: string): boolean => Object.hasOwn(services, path);

/** The file-upload service: pictures and the reading of cards. */
export async function upload(request: Request, path: string): Promise<Response> {
  const service = isUpload(path) ? services[path] : undefined;
  if (!service) return Response.json({ success: false, message: `No upload "${path}".` }, { status: 404 });
  // Checked before the service runs, so nothing is stored without a login.
  const pin = signedIn(callCookies(request));
  if (!pin) return Response.json({ success: false, code: '401', message: '登录已过期' });
  try {
    // The service's fields come last and win over `success` and `code`.
    return Response.json({ success: true, code: '200', ...(await service(request, pin)) });
  } catch (error) {
    console.error(`gateway: ${path}`, error);
    return Response.json({ success: false, code: '400', message: '图片上传失败，请重试' });
  }
}
