import { type LeadStatus, TrackingPackageStatusEnum } from '../followUpRecords';

/** The groups of what leads can be narrowed to. */
export const BaseDataTypeKeyEnum = {
  sourceType: 'sourceType',
  documentType: 'documentType',
  intentType: 'touchStatusType',
} as const;
export type GroupKey = (typeof BaseDataTypeKeyEnum)[keyof typeof BaseDataTypeKeyEnum];

interface BaseDataGroup {
  baseDataType?: string;
  baseDataName?: string;
  baseDataItemList?: ReadonlyArray<{ baseDataItemType?: number; baseDataItemName?: string }> | null;
}

/** What goes with a source. */
interface SourceRelation {
  docTypeCodes?: readonly number[] | null;
  statusTypeCodes?: readonly number[] | null;
  /** The first one is chosen together with the source, among leads that were followed up. */
  defaultStatusTypeCodes?: readonly number[] | null;
}

/** What the leads of a tab can be narrowed to. */
export interface BaseData {
  baseDataList?: readonly BaseDataGroup[] | null;
  /** By source. */
  baseDataRelations?: Readonly<Partial<Record<number, SourceRelation | null>>> | null;
}

/** The tabs: leads that wait for a call, and those that don't any more. */
export type LeadTab = Exclude<LeadStatus, 'OVERDUE'>;

/** What the filter drawer chooses. Days are "YYYY-MM-DD". */
export interface LeadFilter {
  sourceType?: number;
  documentType?: number;
  intention?: number;
  /** Number of days up to today that was chosen; 0 for none. */
  shortcut: number;
  start: string | null;
  end: string | null;
}

export interface LeadSearch extends LeadFilter {
  tab: LeadTab;
  phone?: string;
}

interface Option {
  value: number;
  name: string;
}

export function groupOf({ baseDataList }: BaseData, key: GroupKey): { title: string; options: readonly Option[] } {
  const group = baseDataList?.find(({ baseDataType }) => baseDataType === key);
  const options = group?.baseDataItemList?.flatMap(({ baseDataItemType: value, baseDataItemName: name = '' }) =>
    value === undefined ? [] : [{ value, name }],
  );
  return { title: group?.baseDataName ?? '', options: options ?? [] };
}

/** The sources on offer. */
export const sourcesOf = (data: BaseData): readonly Option[] => groupOf(data, BaseDataTypeKeyEnum.sourceType).options;

/** Whether a kind of document or an intention goes with the chosen source. */
export function goesWith({ baseDataRelations }: BaseData, source: number | undefined, key: GroupKey, code: number) {
  const relation = source === undefined ? undefined : baseDataRelations?.[source];
  const codes = key === BaseDataTypeKeyEnum.documentType ? relation?.docTypeCodes : relation?.statusTypeCodes;
  return codes?.includes(code) ?? false;
}

type SourceChoice = Pick<LeadFilter, 'sourceType' | 'documentType' | 'intention'>;

/** A source with what is chosen together with it. Leads that were followed up always have one. */
function withSource(tab: LeadTab, baseData: BaseData, source?: number): SourceChoice {
  if (tab === TrackingPackageStatusEnum.waiting)
    return { sourceType: source, documentType: undefined, intention: undefined };
  const sourceType = source ?? sourcesOf(baseData)[0]?.value;
  const relation = sourceType === undefined ? undefined : baseData.baseDataRelations?.[sourceType];
  return { sourceType, documentType: undefined, intention: relation?.defaultStatusTypeCodes?.[0] };
}

/** What a press on a source chooses; nothing changes where the chosen one can't be taken back. */
export function pressSource(tab: LeadTab, baseData: BaseData, chosen: number | undefined, pressed: number) {
  if (pressed !== chosen) return withSource(tab, baseData, pressed);
  return tab === TrackingPackageStatusEnum.waiting ? withSource(tab, baseData) : undefined;
}

export const noFilter = (tab: LeadTab, baseData: BaseData): LeadFilter => ({
  ...withSource(tab, baseData),
  shortcut: 0,
  start: null,
  end: null,
});

/** Something is narrowed beyond the source, which alone shows above the list. */
export const isNarrowed = ({ documentType, intention, start }: LeadFilter): boolean =>
  documentType !== undefined || intention !== undefined || start !== null;
