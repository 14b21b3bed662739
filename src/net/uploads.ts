import { Platform } from 'react-native';
import { within } from '#/shell/clock';
import { getFuncHostsUrlByHost, getHost } from '#/shell/config';
import { send } from '#/shell/http';
import { quoteNumbers } from '#/shell/utils/records';
import { type GatewayBody, handleRequestCode } from './answer';
import { ContentTypeEnum, callCookies } from './headers';
import { failure } from './requestTarn';
import type { ServiceResult } from './result';
import { SIGNING_TIME } from './signedForm';

const UPLOAD_TIMEOUT = 60000;

/** A picture of the device, sent as a file. */
interface FileUpload {
  sys: 'fileUpload' | 'fileUploadHB';
  hostType?: 'fileUploadHostUrl';
  url: string;
  /** Name of the form field that holds the file. */
  name: string;
  fileName: string;
  mimeType: string;
  path: string;
  params?: object;
}

/** A card to be read. */
interface OcrUpload {
  sys: 'kivfileUpload';
  method?: string;
  hostType: 'fileUploadHostUrl';
  url: string;
  /** Keys of the answer whose numbers may be too long for a number. */
  bigNumKeys?: readonly string[];
  /** Form text. */
  data: string;
}

/** An upload to object storage. */
interface PresignedUpload {
  sys: 'kivfileUploadWithUrl';
  method?: string;
  headers: Record<string, string>;
  /** The pre-signed address. */
  baseURL: string;
  url: '';
  data: XMLHttpRequestBodyInit;
}

/** A call by path instead of function id. */
interface PathRequest {
  sys: 'kivGW';
  url: string;
  method?: string;
  data?: object;
}

export type OtherBackEnd = FileUpload | OcrUpload | PresignedUpload | PathRequest;

/** Calls a back end beside the gateway. Never rejects. */
export async function requestOther<T>(args: OtherBackEnd): Promise<ServiceResult<T>> {
  try {
    return (await sendTo(args)) as ServiceResult<T>;
  } catch (error) {
    const failed = failure(`request/${args.sys}`, error);
    // Callers of this upload know a failure by an answer that isn't empty.
    return args.sys === 'kivfileUploadWithUrl' ? { ...failed, data: 'failed' as T, headers: {} } : failed;
  }
}

async function sendTo(args: OtherBackEnd): Promise<object> {
  switch (args.sys) {
    case 'kivfileUploadWithUrl': {
      const { baseURL, headers, data: body } = args;
      const answer = await send({ method: 'PUT', url: baseURL, headers, body, timeout: UPLOAD_TIMEOUT });
      return { success: true, ...answer };
    }
    case 'kivfileUpload':
      return post(uploadHost(), args.url, args.data, ContentTypeEnum.formUrlencoded, args.bigNumKeys);
    case 'kivGW':
      return post(getHost(), args.url, JSON.stringify(args.data ?? {}), ContentTypeEnum.json);
    default:
      return post(uploadHost(), args.url, await fileForm(args));
  }
}

/** Test builds have no upload host of their own. */
const uploadHost = () => getFuncHostsUrlByHost('fileUploadHostUrl') ?? getHost();

/** The platform names the type of a form with a file, whose parts it divides. */
async function post(
  host: string,
  path: string,
  body: XMLHttpRequestBodyInit,
  type?: string,
  bigNumKeys: readonly string[] = [],
): Promise<object> {
  const Cookie = await within(SIGNING_TIME, callCookies(host));
  const headers = { Cookie, ...(type && { 'Content-Type': type }) };
  const answer = await send({ method: 'POST', url: host + path, headers, body, timeout: UPLOAD_TIMEOUT });
  return handleRequestCode({ data: JSON.parse(quoteNumbers(answer.data as string, bigNumKeys)) as GatewayBody });
}

async function fileForm({ params = {}, name, path, fileName, mimeType }: FileUpload): Promise<FormData> {
  const form = new FormData();
  for (const [field, value] of Object.entries(params)) {
    if (value != null) form.append(field, typeof value === 'object' ? JSON.stringify(value) : String(value));
  }
  if (Platform.OS === 'web') {
    const file = await (await fetch(path)).blob();
    form.append(name, new Blob([file], { type: mimeType }), fileName);
  } else {
    const uri = path.includes('://') ? path : `file://${path}`;
    // The native form takes a file by its place.
    form.append(name, { uri, type: mimeType, name: fileName } as unknown as Blob);
  }
  return form;
}
