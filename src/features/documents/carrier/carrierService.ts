/*
 * Binds the server functions around carrier documents to typed calls: reading, filing and
 * cancelling a document, the lists its form offers, and photos in private storage. Reads are built
 * with `get`, which fixes function id and number keys once and leaves the parameters to the
 * caller, while writes go straight to `request` with POST. Answers are passed on as they come, so
 * callers have to look at `success` themselves.
 */
import type { PageAnswer } from '#/components/list/recordPages';
import { request } from '#/net/request';
import { PAPERS, type PaperSearch } from '../papers/PaperList';
import type {
  CarrierDocument,
  CarrierForm,
  CarrierPackage,
  CarrierRow,
  CodedOption,
  Department,
  DeptBrand,
  PackageType,
} from './carrierRecords';

const bigNumKeys = ['id', 'formNum', 'ispNum'];

/**
 * Gives back a call instead of making it: nothing is sent until the result is called with its
 * parameters. `T` occurs only in the answer and can't be inferred, so both types are stated at
 * each use.
 */
const get = <T, P extends object>(functionId: string, numKeys: readonly string[] = []) => {
  return (params: P) => request<T>({ functionId, method: 'GET', numKeys, bigNumKeys, params });
};
const numKeys = ['status', 'totalPages'];

const query = get<
  { content?: readonly CarrierRow[]; totalPages?: number },
  { page: number; size: number; status: number | ''; ispNum: string }
>('app.digitalstore.isp.query', numKeys);
/**
 * The searched word goes out as `ispNum`. The form also calls this with an empty status to find a
 * document it has just sent.
 */
export const getOrderList = ({ word: ispNum, status }: PaperSearch, page: number): Promise<PageAnswer<CarrierRow>> =>
  query({ page, size: PAPERS, status, ispNum });

export const getOrderDetails = get<CarrierDocument, { formNum: string }>('app.digitalstore.isp.detail', numKeys);

export const submit = (params: CarrierForm) =>
  request({ functionId: 'app.digitalstore.isp.save', method: 'POST', params });
export const cancelOrder = (params: { formNum: string; userCode?: string; userName?: string }) =>
  request({ functionId: 'app.digitalstore.isp.orderRefund', method: 'POST', params });

/**
 * One request brings both lists, so the operator and user type wheels can share its answer.
 */
export const getOperatorAndUserSelectInfo = () =>
  get<{ IspTypeEnum?: readonly CodedOption[]; UserTypeEnum?: readonly CodedOption[] }, { types: string[] }>(
    'app.digitalstore.enum.getEnum',
  )({ types: ['IspTypeEnum', 'UserTypeEnum'] });
export const getOptDeptListApi = () => get<readonly Department[], object>('app.dept.queryOptDeptList')({});
export const getOperatorType = get<readonly PackageType[], { ispTypeId: string }>('app.digitalstore.isp.comboCateList');
export const getOperatorName = get<
  readonly CarrierPackage[],
  { ispTypeId: string; comboCategoryId: string; userTypeId: string; storeCode?: number }
>('app.digitalstore.isp.comboRuleList', ['isIssueCoupons']);

/** Brands of a page. */
const BRAND_SIZE = 15;
const queryBrands = get<
  { content?: readonly DeptBrand[]; last?: boolean },
  { departmentCode: string; page: number; size: number }
>('app.digitalstore.isp.queryDeptBrand');
/**
 * Pages count from 0 in the form, which asks for page 0 before it opens the sheet.
 */
export const getBrandListApi = (departmentCode: string, page: number) =>
  queryBrands({ departmentCode, page, size: BRAND_SIZE });

/** A photo in private storage. */
interface StoredImage {
  imageKey: string;
  imgAccessUrl: string;
}
export const uploadFile = (params: {
  userPin?: string;
  sessionId: string;
  path: string;
  fileName: string;
  /** Its number among the photos of a form. */
  imgNo?: string;
}) =>
  request<StoredImage>({
    sys: 'fileUploadHB',
    hostType: 'fileUploadHostUrl',
    url: '/privacy/image/upload',
    name: 'imageFile',
    fileName: params.fileName,
    mimeType: 'image/jpg',
    path: params.path,
    params,
  });
export const getPicUrl = get<Partial<StoredImage>, { imageKey: string }>('app.digitalstore.hb.getImageUrl');
