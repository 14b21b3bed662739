/** A coupon of an outside platform, and what the store gives for it. */
export interface PlatformCoupon {
  id: string;
  name: string;
  amount: number;
  /** A coupon of the maker's, or a benefit. */
  gives: 'vexaCoupon' | 'equity';
}

/** What a customer bought there: one code, with which all its coupons are found. */
interface PlatformCode {
  channelId: '20' | '30';
  number: string;
  coupons: readonly PlatformCoupon[];
}

const cleaning = { name: '空调清洗体验权益', amount: 99, gives: 'equity' } as const;
const voucher = (amount: number) => ({ name: `${amount} 元家电代金券`, amount, gives: 'vexaCoupon' }) as const;

export const platformCodes: readonly PlatformCode[] = [
  {
    channelId: '20',
    number: '600100200301',
    coupons: [
      { id: '6001002003011', ...voucher(200) },
      { id: '6001002003012', ...voucher(500) },
      { id: '6001002003013', ...cleaning },
    ],
  },
  { channelId: '20', number: '600100200302', coupons: [{ id: '6001002003021', ...voucher(100) }] },
  { channelId: '20', number: '600100200303', coupons: [] },
  {
    channelId: '30',
    number: '700100200401',
    coupons: [
      { id: '7001002004011', ...voucher(50) },
      { id: '7001002004012', ...voucher(50) },
    ],
  },
  { channelId: '30', number: '700100200402', coupons: [{ id: '7001002004021', ...cleaning }] },
];

const ADDRESS = 'https://groupon.selvo.example/c/';

/** What a phone shows to be scanned. */
export const scannedCodeOf = ({ number }: PlatformCode): string => ADDRESS + number;

export const platformCodeOf = (channelId: string, code: string): PlatformCode | undefined =>
  platformCodes.find((one) => one.channelId === channelId && [one.number, scannedCodeOf(one)].includes(code));
