/** What a customer wants for their home. */
export interface Opportunity {
  opportunityCode: string;
  customerName?: string;
  /** 0: nobody has sold anything for it yet. */
  status?: number;
  statusName?: string;
  /** Masked. */
  customerPhone?: string;
  /** What a call through a private number takes; without it nobody can be called. */
  customerPhoneEncrypt?: string;
  address?: string;
  requirementList?: ReadonlyArray<{ title?: string }> | null;
}
