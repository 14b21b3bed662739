/*
 * Loads what the wheels of the form offer and turns it into choices, or says why there are none.
 * Departments and enums don't depend on the form and are remembered after a successful answer;
 * package types and packages depend on earlier choices and are requested each time. Every loader
 * ends in `Options`, so the form handles all wheels alike.
 */
import type { MessageKey } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { getStore } from '#/shell/store';
import type { CodedOption, PackageType } from '../carrierRecords';
import { getOperatorAndUserSelectInfo, getOperatorName, getOperatorType, getOptDeptListApi } from '../carrierService';
import type { Choice, Choices, Picker } from './choices';

export type WheelPicker = Extract<Picker, 'department' | 'operator' | 'packageType' | 'userType' | 'packageName'>;

/** What can be chosen, or why nothing can. */
type Options =
  { options: ReadonlyArray<Choice<unknown>> } | { missing: MessageKey } | { failure: ServiceResult<unknown> };

/** Asks once, and again after a failure. */
function untilAnswered<T>(ask: () => Promise<ServiceResult<T>>): () => Promise<ServiceResult<T>> {
  // Holds the promise, not the answer, so calls made while a request is still running share it.
  let asked: Promise<ServiceResult<T>> | undefined;
  return async () => {
    asked ??= ask();
    const answer = await asked;
    // The failed answer is still returned to those who waited; only the next call asks again.
    if (!answer.success) asked = undefined;
    return answer;
  };
}

/**
 * Keeps failure and emptiness apart: a failed answer is handed on whole, while a successful one
 * without records gives the message in `none`.
 */
function optionsOf<T, R>(
  answer: ServiceResult<T>,
  listOf: (data: T) => readonly R[] | null | undefined,
  choiceOf: (record: R) => Omit<Choice<R>, 'record'>,
  none: MessageKey,
): Options {
  if (!answer.success) return { failure: answer };
  // A missing answer body or list counts as an empty list.
  const records = (answer.data && listOf(answer.data)) ?? [];
  const options = records.map((record) => ({ ...choiceOf(record), record }));
  return options.length ? { options } : { missing: none };
}

/**
 * Choice keys are strings, so the code is converted; the record keeps it as it came.
 */
const coded = ({ code, name }: CodedOption) => ({ key: String(code), name });
const combo = ({ id, comboName }: PackageType) => ({ key: String(id), name: comboName });

/** What the wheels of one form offer. Two of the lists are asked for as the form opens. */
export function formWheels() {
  // Operators and user types are two lists of one answer, so both wheels use this one request.
  const enums = untilAnswered(getOperatorAndUserSelectInfo);
  const departments = untilAnswered(getOptDeptListApi);
  const loads: Record<WheelPicker, (choices: Choices) => Promise<Options>> = {
    department: async () =>
      optionsOf(
        await departments(),
        (list) => list,
        ({ optDeptCode: key, optDeptName: name }) => ({ key, name }),
        'guiZuShuJuJiaZaiCuoWu',
      ),
    operator: async () => optionsOf(await enums(), (data) => data.IspTypeEnum, coded, 'operatorDataLoadingError'),
    userType: async () => optionsOf(await enums(), (data) => data.UserTypeEnum, coded, 'userTypeDataLoadingError'),
    // Uses the operator at the moment of opening, so another operator gets its own list.
    async packageType({ operator }) {
      if (!operator) return { missing: 'selectOperator' };
      const answer = await getOperatorType({ ispTypeId: operator.key });
      return optionsOf(answer, (list) => list, combo, 'packageTypeDataEmpty');
    },
    async packageName({ operator, packageType, userType }) {
      // With nothing chosen yet this asks for the package type, whose own wheel then asks for the
      // operator.
      if (!operator || !packageType) return { missing: 'selectPackageType' };
      if (!userType) return { missing: 'selectUserType' };
      const answer = await getOperatorName({
        ispTypeId: operator.key,
        comboCategoryId: packageType.key,
        userTypeId: userType.key,
        storeCode: getStore().getState().Common.shopInfo.id,
      });
      return optionsOf(answer, (list) => list, combo, 'packageNameDataEmpty');
    },
  };
  return {
    // Answers are ignored here. A failure goes untold until a wheel is opened, which then asks
    // anew.
    begin(): void {
      void enums();
      void departments();
    },
    load: (picker: WheelPicker, choices: Choices) => loads[picker](choices),
  };
}
