import { SaveBindImageTypeEnum as TYPE } from '#/features/order/photoEnums';

interface Refusal {
  /** Photos that it is about, by the type that they are bound as. */
  types: readonly number[];
  answer: { code?: string; resCode?: string; message: string };
}

/** What the check of photos answers. The user may decide against all but the last. */
const refusals = {
  fourInOne: { types: [TYPE.OUTBOUND], answer: { resCode: 'RA9844', message: '未识别到外包装上的序列号' } },
  unclear: { types: Object.values(TYPE), answer: { resCode: 'RV7037', message: '照片不清晰' } },
  unsigned: { types: [TYPE.SALESSLIP], answer: { resCode: 'RV7036', message: '凭证上没有顾客签名' } },
  handwriting: { types: [TYPE.SALESSLIP], answer: { code: '2010687', message: '未识别到手写签名' } },
  code: { types: [TYPE.PHONEACTIVATION], answer: { resCode: 'RV7038', message: '未识别到激活页上的条码' } },
  wrongNumber: {
    types: [TYPE.OUTBOUND, TYPE.PHONEACTIVATION, TYPE.SNIMAGE],
    answer: { resCode: 'RV7043', message: '照片中的序列号与订单不一致，请重新拍摄' },
  },
} satisfies Record<string, Refusal>;

export type PhotoCheck = keyof typeof refusals | 'fine';
export const photoChecks: readonly PhotoCheck[] = ['fine', ...(Object.keys(refusals) as PhotoCheck[])];

/** Why a photo is refused, or nothing. */
export function refusalOf(check: PhotoCheck | undefined, type: number): Refusal['answer'] | undefined {
  const refusal: Refusal | undefined = check && check !== 'fine' ? refusals[check] : undefined;
  return refusal?.types.includes(type) ? refusal.answer : undefined;
}

/** Tells in the order what to expect. */
export const remarkOn = (check: PhotoCheck): string =>
  `照片核验示例：${check === 'fine' ? '全部通过' : refusals[check].answer.message}`;
