import { defineModel } from '#/shell/store';

/** Where the old product is collected. */
export interface RenewGpsData {
  province: string;
  provinceRegionCode: string;
  city: string;
  cityRegionCode: string;
  district: string;
  districtRegionCode: string;
  street?: string;
  streetRegionCode: string;
  latitude: string;
  longitude: string;
}

export interface OldToNewState {
  renewGpsData: Partial<RenewGpsData>;
}

/** Trades an old product in for a new one. */
export const oldToNew = defineModel({
  namespace: 'oldToNew',
  state: { renewGpsData: {} } as OldToNewState,
  reducers: {
    setRenewGpsData: (state: OldToNewState, { renewGpsData }: { renewGpsData: RenewGpsData }): OldToNewState => ({
      ...state,
      renewGpsData,
    }),
  },
});

declare module '#/shell/store' {
  interface Models {
    oldToNew: typeof oldToNew;
  }
}
