/*
 * Answers the calls about education discounts: applying, paging through a store's applications and
 * reading one. Applying checks the store, the customer, the products and the photos in turn, and
 * the first that fails gives the refusal. What passes goes to `educationPapers`, which also deals
 * with a form sent twice. Both ways of reading build on `rowOf`, so a list and a detail show the
 * same status.
 */
import type {
  ApplicationDetail,
  ApplicationForm,
  ApplicationRow,
} from '#/features/documents/education/educationRecords';
import { grantEnum, applicationStatusEnum as STATUS } from '#/features/documents/education/educationRecords';
import { refused } from '../cart/cartAdd';
import { isKept } from '../core/files';
import type { GatewayFunctions } from '../core/types';
import { customerOf, isWalkIn } from '../customer/data/customers';
import { fileNamed } from '../order/data/orderPhotos';
import { goodsBySku } from '../product/data/goods';
import { placeOf, priceAt } from '../product/data/goodsInStore';
import { storeById } from '../session/data/company';
import { staffByPin } from '../session/data/staff';
import { workplaceOf } from '../session/data/workplaces';
import { addressOfPhoto } from './carrierPapers';
import { educationPapers } from './data/papers';
import { type EducationPaper, flowOfPaper, type PaperState } from './data/papersBegun';
import { type PaperQuery, pageOfPapers } from './pageOfPapers';

/**
 * The page has no status of its own for a voided paper, so it shares that of a refused one, and a
 * search for rejected ones finds both.
 */
const looks: Readonly<Record<PaperState, readonly [status: number, name: string]>> = {
  asked: [STATUS.PENDING, '待审批'],
  granted: [STATUS.COMPLETED, '已完成'],
  refused: [STATUS.REJECTED, '已驳回'],
  voided: [STATUS.REJECTED, '已驳回'],
};

function rowOf(paper: EducationPaper): ApplicationRow {
  const { formNum, appleNum, createTime, state } = paper;
  const [status, statusName] = looks[state];
  const approval = { approveProcessId: flowOfPaper(paper), approveProcessKey: 'appleEducationOfferFlow' };
  return { formNum, appleNum, createTime, status, statusName, ...approval };
}

/** Of many products the maker turns one down. */
const grantOf = (at: number) => (at === 3 ? grantEnum.FAILED : grantEnum.GRANTED);

/**
 * Until the paper is granted, products have a null `tokenSendStatus`. Afterwards the fourth is the
 * one that fails: three products are all granted, while five give four granted and one failed.
 */
const detailOf = (paper: EducationPaper): ApplicationDetail => ({
  ...rowOf(paper),
  customerName: paper.customerName,
  storeName: storeById(paper.shopId)?.name,
  userName: staffByPin(paper.staffPin)?.name,
  formDetailList: paper.products.map(({ price, ...product }, at) => ({
    ...product,
    buyoutPrice: price,
    tokenSendStatus: paper.state === 'granted' ? grantOf(at) : null,
  })),
  uploadUrlList: paper.photos.map(addressOfPhoto),
});

/** Applications for the education discount. */
export const educationFunctions: GatewayFunctions = {
  'app.appleEduDiscountForm.apply'(form: ApplicationForm, { pin = '', tenant }) {
    const { formId, appleNum, customerPin, customerName, productList, uploadUrlList } = form;
    // The store comes from where the caller works, not from the form.
    const { shopId } = workplaceOf(pin, tenant);
    if (!shopId || !storeById(shopId)?.appleEduQualification) return refused('门店未开通教育优惠');
    if (!customerOf(customerPin) || isWalkIn(customerPin)) return refused('没有这位顾客');
    if (!productList?.length || productList.length > 5) return refused('请选择 1 至 5 种商品');
    const place = placeOf({ shopId });
    // Names, pictures and prices are read from our own goods by `skuId`; a `buyoutPrice` sent
    // along is ignored. Unknown goods drop out here, and the shorter list gives them away below.
    const products = productList.flatMap(({ skuId }) => {
      const goods = goodsBySku(skuId);
      return goods
        ? [{ skuId: goods.skuId, skuName: goods.name, mainPicUrl: goods.picture, price: priceAt(goods, place) }]
        : [];
    });
    if (products.length < productList.length) return refused('商品不存在或已下架');
    // Photos have to be uploaded before the form is sent, since each name must already have a
    // file. An empty list passes.
    const photos = uploadUrlList.map(fileNamed);
    if (!photos.every(isKept)) return refused('照片不存在，请重新上传');
    return educationPapers.file({
      formId,
      tenant,
      shopId,
      staffPin: pin,
      customerPin,
      customerName,
      appleNum,
      photos,
      products,
    });
  },
  'app.appleEduDiscountForm.page': (search: PaperQuery & { appleNum?: string; createBy?: string }, call) =>
    pageOfPapers(
      search,
      call,
      educationPapers.all(),
      rowOf,
      ({ appleNum, staffPin }) =>
        appleNum.includes(search.appleNum ?? '') && (!search.createBy || staffPin === search.createBy),
    ),
  'app.appleEduDiscountForm.detail'({ formNum }: { formNum: string }, { tenant }) {
    const paper = educationPapers.find(formNum);
    // A paper of another tenant gets the same answer as a number that doesn't exist.
    return paper?.tenant === tenant ? { data: detailOf(paper) } : refused('没有找到该申请');
  },
};
