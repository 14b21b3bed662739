/** The demo accounts. */
export interface Staff {
  pin: string;
  /** Name to sign in with; the phone number serves too. */
  account: string;
  password: string;
  phone: string;
  name: string;
  /** Codes of the tenants that the account works for. */
  tenants: string[];
}

export const staff: Staff[] = [
  { pin: 'lin_xia', account: 'guide', password: 'demo', phone: '13800000001', name: '林夏', tenants: ['F0'] },
];
