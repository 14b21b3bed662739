/** Who looks after a circle friend. */
export interface ServicePerson {
  /** The employee account. */
  servicerErp?: string;
  servicerName?: string;
  servicerPhone?: string;
  servicerShopId?: string | number;
  servicerShopName?: string;
  servicerBranchCd?: string;
  servicerBranchName?: string;
}

/** The circle friend of an application. */
export interface UpgradeKey {
  qyId: string;
  qyPin: string;
  /** The workflow that the application goes through. */
  flowKey?: string;
}

/** An application in the list. */
export interface UpgradeRow extends UpgradeKey {
  qyName?: string;
  phone?: string;
  applyTime?: string;
  /** One of `circleUpgradStatusEnum`. */
  applyStatus?: number;
}

/** What the recommender chooses before they agree. */
export interface UpgradeChoice {
  industryId?: string;
  industryName?: string;
  enterpriseId?: string;
  enterpriseName?: string;
}

/** An application in full. */
export interface UpgradeApplication extends UpgradeRow, UpgradeChoice, ServicePerson {
  recommenderRemark?: string | null;
  attachments?: ReadonlyArray<{ url?: string | null }> | null;
  /** The approval that it waits for, once the recommender has agreed. */
  processCd?: string;
}

/** What a circle friend does for a living. */
export interface Industry {
  id: string;
  industryName?: string;
}

/** A company that works with the store. */
export interface Enterprise {
  enterpriseId: string;
  enterpriseCode?: string;
  enterpriseName?: string;
}

/** A staff member, as they are found by their account. */
export interface Employee {
  vexaErp?: string;
  userName?: string;
  mobile?: string;
  shopId?: string | number;
  shopName?: string;
  branchCode?: string;
  branchName?: string;
}

export interface Invitation {
  invitationCode?: string;
  /** A PNG in Base64. */
  qrCode?: string | null;
}
