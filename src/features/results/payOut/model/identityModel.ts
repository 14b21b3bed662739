import { t } from '#/i18n/i18n';
import { defineModel, keeping, later } from '#/shell/store';
import type { Bank, BankAccount, BankBranch, Person, PromotionInfo, Region } from '../payOutRecords';

/** A side of the identity card once it was read. */
export interface ReadSide {
  imageId?: string;
}
export interface BankGroup {
  /** The letter under which its banks stand. */
  group: string;
  data: readonly Bank[];
}

export interface IdentityState {
  /** What the company has on file; an empty record before anything was filed. */
  promotionInfo: PromotionInfo;
  /** How the last look-up went; undefined until one has ended, "outdated" once something was filed since. */
  outcome: 'done' | 'failed' | 'outdated' | undefined;
  /** The person in the form, and whether anything was entered there: no record replaces that. */
  currentManInfo: Person & { personPin?: string };
  isPersonEntered: boolean;
  /** The account in the form. */
  bankInfo: BankAccount;
  isAccountEntered: boolean;
  bankCardFlag: string;
  /** The region that is confirmed, with empty texts where none is. */
  selectedProvince: Region;
  selectedCity: Region;
  province: readonly Region[];
  /** Of the province that was asked for last. */
  city: readonly Region[];
  mainBanks: readonly BankGroup[];
  /** The branches that were found, and those of them that a search leaves. */
  allBanks: readonly BankBranch[];
  bankListResult: readonly BankBranch[];
  /** Photos as data addresses, empty where there is none. */
  idCardfrontImg: string;
  idCardBackImg: string;
  /** The side that is photographed. */
  idIsBoF: 'front' | 'back';
  frontImgInfo: ReadSide;
  backImgInfo: ReadSide;
  bankCardBase64: string;
  /** Which agreements were read to the end. */
  isRead: boolean;
  isRead1: boolean;
  /** The sides of the card that are kept as files. */
  source: string;
  frontIdUrl: string;
  frontUploaded: boolean;
  frontNo: string;
  backIdUrl: string;
  backUploaded: boolean;
  backNo: string;
}

export const noRegion: Region = { code: '', name: '' };

const nothing: IdentityState = {
  promotionInfo: {},
  outcome: undefined,
  currentManInfo: {},
  isPersonEntered: false,
  bankInfo: {},
  isAccountEntered: false,
  bankCardFlag: '',
  selectedProvince: noRegion,
  selectedCity: noRegion,
  province: [],
  city: [],
  mainBanks: [],
  allBanks: [],
  bankListResult: [],
  idCardfrontImg: '',
  idCardBackImg: '',
  idIsBoF: 'front',
  frontImgInfo: {},
  backImgInfo: {},
  bankCardBase64: '',
  isRead: false,
  isRead1: false,
  source: '',
  frontIdUrl: '',
  frontUploaded: false,
  frontNo: '',
  backIdUrl: '',
  backUploaded: false,
  backNo: '',
};

type State = IdentityState;
/** What the company knows is the same everywhere. The rest are forms, each of which goes on as it was left. */
const shared: readonly string[] = ['promotionInfo', 'outcome', 'bankCardFlag', 'province'];

type Of<K extends keyof State> = Pick<State, K>;

const keep = keeping<State>();
const setFromPayload =
  <K extends keyof State>(field: K) =>
  (state: State, { payload }: { payload: Of<K> }): State => ({ ...state, [field]: payload[field] });

const personOf = ({ name, certificateNo, phone, birthDate, address }: PromotionInfo) => ({
  currentManInfo: { personPin: '', name, certificateNo, phone, birthDate, address },
  isPersonEntered: false,
});

function accountOf(record: PromotionInfo) {
  const { bankCardNo, bankAccount, bankAccountCode, bankName, bankUnionNo } = record;
  const [provinceCode, provinceName] = [record.provinceCode ?? '', record.provinceName ?? ''];
  const [cityCode, cityName] = [record.cityCode ?? '', record.cityName ?? ''];
  const bank = { bankCardNo, bankAccount, bankAccountCode, bankName, bankUnionNo };
  return {
    bankInfo: { ...bank, provinceCode, provinceName, cityCode, cityName },
    selectedProvince: { name: provinceName, code: provinceCode },
    selectedCity: { name: cityName, code: cityCode },
    isAccountEntered: false,
  };
}

/** Who gets a staff member's commission, and on which account. */
export const identityAuthentication = defineModel({
  namespace: 'IdentityAuthentication',
  ofSale: Object.keys(nothing).filter((field) => !shared.includes(field)),
  state: nothing,
  effects: later(() => import('./identityEffects')),
  reducers: {
    resetState: (): State => nothing,
    /** Takes over what is on file. Forms in which something was entered stay as they are. */
    takeIdentity: (state: State, { promotionInfo }: Of<'promotionInfo'>): State => ({
      ...state,
      promotionInfo,
      outcome: 'done',
      bankCardFlag: t(promotionInfo.bankCardNo ? 'authentication' : 'notAuthenticated'),
      ...(!state.isPersonEntered && personOf(promotionInfo)),
      ...(!state.isAccountEntered && accountOf(promotionInfo)),
    }),
    setOutcome: keep('outcome'),
    /** Both forms begin with what is on file. */
    beginPerson: (state: State): State => ({
      ...state,
      ...personOf(state.promotionInfo),
      idCardfrontImg: '',
      idCardBackImg: '',
      frontImgInfo: {},
      backImgInfo: {},
    }),
    beginAccount: (state: State): State => ({ ...state, ...accountOf(state.promotionInfo), bankCardBase64: '' }),

    setPromotionInfo: setFromPayload('promotionInfo'),
    setCurrentManInfo: (state: State, { currentManInfo }: Of<'currentManInfo'>): State => ({
      ...state,
      currentManInfo,
      isPersonEntered: true,
    }),
    setBankInfo: (state: State, { payload: { bankInfo } }: { payload: Of<'bankInfo'> }): State => ({
      ...state,
      bankInfo,
      isAccountEntered: true,
    }),
    setBankCardFlag: keep('bankCardFlag'),
    setSelectedProvince: (state: State, { selectedProvince }: Of<'selectedProvince'>): State => ({
      ...state,
      selectedProvince,
      isAccountEntered: true,
    }),
    setSelectedCity: (state: State, { selectedCity }: Of<'selectedCity'>): State => ({
      ...state,
      selectedCity,
      isAccountEntered: true,
    }),
    setProvinces: setFromPayload('province'),
    setCitys: setFromPayload('city'),
    setMainBanks: keep('mainBanks'),
    setAllBanks: keep('allBanks'),
    setBankListResult: keep('bankListResult'),
    setIdCardfrontImg: keep('idCardfrontImg'),
    setIdCardBackImg: keep('idCardBackImg'),
    setIdIsBoF: keep('idIsBoF'),
    setFrontImgInfo: (state: State, { payload }: { payload: ReadSide }): State => ({ ...state, frontImgInfo: payload }),
    setBackImgInfo: (state: State, { payload }: { payload: ReadSide }): State => ({ ...state, backImgInfo: payload }),
    setBankCardBase64: keep('bankCardBase64'),
    setAgreementRead: keep('isRead'),
    setAgreementRead1: keep('isRead1'),
    setSource: keep('source'),
    setFrontIdUrl: keep('frontIdUrl'),
    setFrontUploaded: keep('frontUploaded'),
    setFrontNo: keep('frontNo'),
    setBackIdUrl: keep('backIdUrl'),
    setBackUploaded: keep('backUploaded'),
    setBackNo: keep('backNo'),
  },
});

declare module '#/shell/store' {
  interface Models {
    IdentityAuthentication: typeof identityAuthentication;
  }
}
