/*
 * Holds the rules of the carrier form as plain functions: what has to be chosen, what keeps a
 * document from being filed, and how choices, texts and photos become the filed document.
 * `carrierFault` has to come first, since `carrierForm` checks nothing and fills gaps with empty
 * values. Neither changes what it is given.
 */
import type { Colleague } from '#/features/points/pointsRecords';
import type { MessageKey } from '#/i18n/i18n';
import { isPhoneCorrect } from '#/i18n/tenant';
import { isInputTextCorrect } from '#/shell/utils/texts';
import type { CarrierForm } from '../carrierRecords';
import type { Choice, Choices, Picker } from './choices';

/** What is typed into the form. */
export interface CarrierTexts {
  /**
   * Optional: its row isn't marked as required and `carrierFault` passes over it, as with
   * `mainItemAmount`.
   */
  customerName: string;
  /**
   * Kept as text, so that an empty field and "0" stay apart.
   */
  prepayAmount: string;
  mainItemAmount: string;
  ispNum: string;
  businessPhone: string;
  /** "0852"; empty where all numbers are mainland ones. */
  areaCode: string;
  orderRemark: string;
}

const MOST_PREPAID = 10000;

/** In the order in which they are asked for. */
const needed: ReadonlyArray<readonly [Picker, MessageKey]> = [
  ['department', 'qingXuanZeGuiZu'],
  ['shoppingGuide', 'qingShuRuDaiDanRen'],
  ['shoppingGuideLeader', 'qingShuRuDaiDanFuZeRen'],
  ['businessSpecialist', 'qingShuRuYeWuZhuanYuan'],
  ['businessManager', 'qingShuRuYeWuFuZeRen'],
  ['operator', 'selectOperator'],
  ['packageType', 'selectPackageType'],
  ['userType', 'selectUserType'],
  ['packageName', 'selectPackageName'],
];

/**
 * False for 'brand' alone, the one picker that isn't in the table.
 */
export const isNeeded = (picker: Picker): boolean => needed.some(([one]) => one === picker);

/** What keeps a document from being filed, the first thing first. */
export function carrierFault(choices: Choices, texts: CarrierTexts): MessageKey | undefined {
  // Looks at the name and not just the choice, so a choice with an empty name counts as missing
  // too.
  const missing = needed.find(([picker]) => !choices[picker]?.name);
  if (missing) return missing[1];
  // "0" is a non-empty string and passes, so nothing prepaid can be filed but must be typed.
  if (!texts.prepayAmount) return 'enterPrepaymentAmount';
  // Written as a negated comparison to catch NaN: "1x" gives NaN, `NaN <= 10000` is false, and the
  // fault is told. With a plain `>` it would slip through.
  if (!(Number(texts.prepayAmount) <= MOST_PREPAID)) return 'prepaymentAmountExceedsLimit';
  if (!texts.ispNum) return 'operatorNumberCannotBeEmpty';
  if (!isInputTextCorrect(texts.orderRemark)) return 'noEmojisOrSpecialChars';
  return isPhoneCorrect(texts.businessPhone, texts.areaCode) ? undefined : 'enterValidPhone';
}

/**
 * Without a choice all three are empty strings. The name is the record's own, not the shown one,
 * which may be an account standing in for it.
 */
const personOf = (choice: Choice<Colleague> | undefined) => {
  const { vexaErp = '', pin = '', name = '' } = choice?.record ?? {};
  return { vexaErp, pin, name };
};

interface Draft {
  /** Stands for this form and its photos: sent again, also corrected, it is the same document. */
  sessionId: string;
  customerPin: string;
  choices: Choices;
  texts: CarrierTexts;
  photos: ReadonlyArray<{ imageKey: string }>;
  /** Who files it. */
  userName?: string;
}

/** The document as it is filed. */
export function carrierForm({ sessionId, customerPin, choices, texts, photos, userName: name }: Draft): CarrierForm {
  // These two are split off because they aren't filed as typed: the code gets another key and the
  // remark is trimmed. The other texts go along unchanged, amounts still as strings.
  const { areaCode, orderRemark, ...typed } = texts;
  const guide = personOf(choices.shoppingGuide);
  const guideLeader = personOf(choices.shoppingGuideLeader);
  const specialist = personOf(choices.businessSpecialist);
  const manager = personOf(choices.businessManager);
  // Keys "x", "y" and "z" become "x,y,z". No photos give an empty string, and the whole photo part
  // is then filed as null.
  const imageKeys = photos.map(({ imageKey }) => imageKey).join(',');
  // Ids come from the records and not from the choice keys, which are strings: a package type is
  // filed as 11, not "11". The manager goes into the `specialistLeader` fields. Spreading an empty
  // area code adds no key.
  return {
    ...typed,
    formId: sessionId,
    customerPin,
    ispTypeId: choices.operator?.record.code ?? '',
    comboCategoryId: choices.packageType?.record.id ?? '',
    userTypeId: choices.userType?.record.code ?? '',
    comboRuleId: choices.packageName?.record.id ?? '',
    monthlyAmount: choices.packageName?.record.monthlyAmount,
    departmentCode: choices.department?.record.optDeptCode ?? '',
    departmentName: choices.department?.name ?? '',
    brandId: choices.brand?.record.brandId ?? '',
    brandName: choices.brand?.name ?? '',
    shoppingGuideErp: guide.vexaErp,
    shoppingGuidePin: guide.pin,
    shoppingGuideName: guide.name,
    shoppingGuideLeaderErp: guideLeader.vexaErp,
    shoppingGuideLeaderPin: guideLeader.pin,
    shoppingGuideLeaderName: guideLeader.name,
    specialistErp: specialist.vexaErp,
    specialistPin: specialist.pin,
    specialistName: specialist.name,
    specialistLeaderErp: manager.vexaErp,
    specialistLeaderPin: manager.pin,
    specialistLeaderName: manager.name,
    orderRemark: orderRemark.trim(),
    hbSaveCertInfoReqDTO: imageKeys ? { sessionId, name, imageKeys } : null,
    ...(areaCode && { businessPhoneMcc: areaCode }),
  };
}
