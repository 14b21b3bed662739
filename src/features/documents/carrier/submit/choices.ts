import { accountOf, type Colleague } from '#/features/points/pointsRecords';
import type { CarrierPackage, CodedOption, Department, DeptBrand, PackageType } from '../carrierRecords';

/** One of many records, as a form shows it. */
export interface Choice<T> {
  /** Tells it from the others. */
  key: string;
  name: string;
  record: T;
}

interface Records {
  department: Department;
  brand: DeptBrand;
  shoppingGuide: Colleague;
  shoppingGuideLeader: Colleague;
  businessSpecialist: Colleague;
  businessManager: Colleague;
  operator: CodedOption;
  packageType: PackageType;
  userType: CodedOption;
  packageName: CarrierPackage;
}
export type Picker = keyof Records;
export type Choices = { readonly [K in Picker]?: Choice<Records[K]> };

/** They were chosen for what stood before them. */
const dependents: Partial<Record<Picker, readonly Picker[]>> = {
  department: ['brand'],
  operator: ['packageType', 'packageName'],
  packageType: ['packageName'],
  userType: ['packageName'],
};

/** Chooses something, or nothing. Another choice takes away what hangs on it. */
export function withChoice(choices: Choices, picker: Picker, choice: Choice<unknown> | undefined): Choices {
  if (choices[picker]?.key === choice?.key) return choices;
  const gone = (dependents[picker] ?? []).map((other) => [other, undefined]);
  return { ...choices, [picker]: choice, ...Object.fromEntries(gone) };
}

export const colleagueChoice = (record: Colleague): Choice<Colleague> => ({
  key: `${record.vexaErp} ${record.pin} ${record.name}`,
  name: record.name || accountOf(record),
  record,
});
