/*
 * Files the papers that customers sign with carriers, lists and shows them, and voids them. Saving
 * checks the customer, package, sums and photos before anything is kept; from then on the paper's
 * state decides what is shown and what may still be done. Choices such as carriers, packages and
 * departments come from fixed lists, which also turn stored codes back into names for the detail.
 */
import dayjs from 'dayjs';
import type {
  CarrierCoupon,
  CarrierDocument,
  CarrierForm,
  CarrierRow,
} from '#/features/documents/carrier/carrierRecords';
import { carrierStatusEnum as STATUS } from '#/features/documents/carrier/carrierRecords';
import { refused } from '../cart/cartAdd';
import { isSum } from '../core/amounts';
import { isKept, viewAddress } from '../core/files';
import { pageFrom0 } from '../core/pageFrom';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { customerOf, isWalkIn } from '../customer/data/customers';
import { workplaceOf } from '../session/data/workplaces';
import { carriers, departments, packageBy, packagesOf, packageTypes, userTypes } from './data/carriers';
import { carrierPapers } from './data/papers';
import { type CarrierPaper, flowOfPaper, type PaperState } from './data/papersBegun';
import { type PaperQuery, pageOfPapers } from './pageOfPapers';

/**
 * The type asks for an entry for each state, so a new state doesn't compile until it has a status
 * and a name here.
 */
const looks: Readonly<Record<PaperState, readonly [status: number, name: string]>> = {
  asked: [STATUS.PENDING, '待审批'],
  granted: [STATUS.COMPLETED, '已完成'],
  refused: [STATUS.REJECTED, '已驳回'],
  voided: [STATUS.VOIDED, '已作废'],
};

function rowOf(paper: CarrierPaper): CarrierRow {
  const { formNum, ispNum, createTime, state } = paper;
  const [status, statusName] = looks[state];
  const approval = { approveProcessId: flowOfPaper(paper), approveProcessKey: 'operatorIssueCouponFlow' };
  return { id: formNum, formNum, ispNum, createTime, status, statusName, ...approval };
}

const nameIn = (options: ReadonlyArray<{ code: string; name: string }>, code: string) =>
  options.find((option) => option.code === code)?.name;

/** Our own pictures are files of the web, all others lie in storage. */
export const addressOfPhoto = (photo: string) => (photo.startsWith('/') ? photo : viewAddress(photo));

/**
 * Coupons are worked out at each reading, not stored: only a granted paper whose package issues
 * them shows one, and it disappears once the paper is voided. The 90 days run from the paper's
 * creation, not from its approval: a paper made on 1 January at 10:00 in a common year gives a
 * coupon until 1 April at 10:00.
 */
function couponsOf({ state, comboRuleId, createTime }: CarrierPaper): CarrierCoupon[] {
  if (state !== 'granted' || packageBy(comboRuleId)?.isIssueCoupons !== 1) return [];
  const end = dayjs(createTime).add(90, 'day');
  return [
    {
      couponAmount: 200,
      couponTypeName: '运营商券',
      couponGrantTime: createTime,
      couponEndTime: end.format('YYYY-MM-DD HH:mm:ss'),
      couponStatusName: '可使用',
    },
  ];
}

function detailOf(paper: CarrierPaper): CarrierDocument {
  const { comboRuleId, people, photos, businessPhone, areaCode } = paper;
  const combo = packageBy(comboRuleId);
  // The part of the package's id before the first hyphen is the id of its type, so an id like A-1
  // belongs to type A.
  const type = comboRuleId.split('-')[0];
  const department = departments.find(({ optDeptCode }) => optDeptCode === paper.departmentCode);
  // The names are told apart by position alone, so this order must match the list that save
  // writes.
  const [shoppingGuideName, shoppingGuideLeaderName, specialistName, specialistLeaderName] = people;
  return {
    ...rowOf(paper),
    customerPin: paper.customerPin,
    customerName: paper.customerName,
    businessPhone,
    businessPhoneMcc: areaCode,
    ispTypeName: nameIn(carriers, paper.ispTypeId),
    comboCategoryName: packageTypes(paper.ispTypeId).find(({ id }) => id === type)?.comboName,
    userTypeName: nameIn(userTypes, paper.userTypeId),
    comboRuleName: combo?.comboName,
    monthlyAmount: combo?.monthlyAmount,
    prepayAmount: paper.prepayAmount,
    mainItemAmount: paper.mainItemAmount,
    departmentName: department?.optDeptName,
    brandName: paper.brandName,
    shoppingGuideName,
    shoppingGuideLeaderName,
    specialistName,
    specialistLeaderName,
    orderRemark: paper.remark,
    imageKeys: photos.join(','),
    couponList: couponsOf(paper),
  };
}

const unknown = refused('没有找到该单据');

/**
 * Both sums are optional: null, a missing value and zero all pass as no sum. Anything else, text
 * that isn't a number included, is left to isSum.
 */
const isSumOrNone = (amount: string | null | undefined) => Number(amount ?? 0) === 0 || isSum(Number(amount));

function save(form: CarrierForm, { pin = '', tenant }: Call): Answer {
  const { shopId } = workplaceOf(pin, tenant);
  const { customerPin, customerName, businessPhone, ispNum, comboRuleId, prepayAmount } = form;
  // A paper needs a store to belong to and a customer with an account; a walk-in is refused like
  // an unknown one.
  if (!shopId || !customerOf(customerPin) || isWalkIn(customerPin)) return refused('没有这位顾客');
  // The keys arrive as one text joined by commas, so a,b becomes two photos. A form without
  // certificate data has none.
  const photos = form.hbSaveCertInfoReqDTO?.imageKeys.split(',') ?? [];
  if (!packageBy(comboRuleId) || ![prepayAmount, form.mainItemAmount].every(isSumOrNone))
    return refused('请核对套餐和金额');
  // One photo that isn't in storage stops the whole form. An empty list passes, so photos aren't
  // required.
  if (!photos.every(isKept)) return refused('照片不存在，请重新上传');
  // An unknown department doesn't stop the form: it has no brands here, and the brand's name is
  // then taken from the form.
  const { brands = [] } = departments.find(({ optDeptCode }) => optDeptCode === form.departmentCode) ?? {};
  return carrierPapers.file({
    formId: form.formId,
    tenant,
    shopId,
    staffPin: pin,
    customerPin,
    customerName,
    businessPhone,
    ispNum,
    comboRuleId,
    prepayAmount,
    photos,
    areaCode: form.businessPhoneMcc ?? '',
    ispTypeId: form.ispTypeId,
    userTypeId: form.userTypeId,
    mainItemAmount: form.mainItemAmount,
    departmentCode: form.departmentCode,
    // It comes in the language of whoever asks.
    brandName: brands.find(({ brandId }) => brandId === String(form.brandId))?.brandName ?? form.brandName,
    remark: form.orderRemark,
    people: [form.shoppingGuideName, form.shoppingGuideLeaderName, form.specialistName, form.specialistLeaderName],
  });
}

/** What customers sign with carriers. */
export const carrierPapersFunctions: GatewayFunctions = {
  'app.digitalstore.enum.getEnum': () => ({ data: { IspTypeEnum: carriers, UserTypeEnum: userTypes } }),
  'app.dept.queryOptDeptList': () => ({ data: departments.map(({ brands: _, ...department }) => department) }),
  'app.digitalstore.isp.queryDeptBrand'(query: { departmentCode: string; page: number; size: number }) {
    // An unknown department gives an empty page, not an error.
    const { brands = [] } = departments.find(({ optDeptCode }) => optDeptCode === query.departmentCode) ?? {};
    const { content, last } = pageFrom0(brands, query.page, query.size);
    return { data: { content, number: Number(query.page), last } };
  },
  'app.digitalstore.isp.comboCateList': ({ ispTypeId }: { ispTypeId: string }) => ({ data: packageTypes(ispTypeId) }),
  'app.digitalstore.isp.comboRuleList': (query: { comboCategoryId: string; userTypeId: string }) => ({
    data: packagesOf(query.comboCategoryId, query.userTypeId),
  }),
  'app.digitalstore.hb.getImageUrl': ({ imageKey }: { imageKey: string }) => ({
    data: { imgAccessUrl: addressOfPhoto(imageKey) },
  }),
  'app.digitalstore.isp.save': save,
  'app.digitalstore.isp.query': (search: PaperQuery & { ispNum?: string }, call) =>
    pageOfPapers(search, call, carrierPapers.all(), rowOf, ({ ispNum }) => ispNum.includes(search.ispNum ?? '')),
  'app.digitalstore.isp.detail'({ formNum }: { formNum: string }, { tenant }) {
    // A paper of another tenant gets the same answer as a number that doesn't exist.
    const paper = carrierPapers.find(formNum);
    return paper?.tenant === tenant ? { data: detailOf(paper) } : unknown;
  },
  'app.digitalstore.isp.orderRefund'({ formNum }: { formNum: string }, { pin = '', tenant }) {
    const paper = carrierPapers.find(formNum);
    // Voiding asks for more than reading does: the caller must work in the store that filed the
    // paper, not just belong to the same tenant.
    if (!paper || paper.tenant !== tenant || workplaceOf(pin, tenant).shopId !== paper.shopId) return unknown;
    // Refused and voided are final. A paper that waits or has been granted may still be voided,
    // and a granted one then loses its coupon as well, since couponsOf looks at the state.
    if (paper.state === 'refused' || paper.state === 'voided') return refused('该单据已结束，不能作废');
    carrierPapers.voidPaper(paper);
    return {};
  },
};
