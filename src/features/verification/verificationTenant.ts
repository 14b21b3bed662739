/*
 * Answers per tenant whether the new verification page and the new check-in detail page are used.
 * The tables are consulted at each call, not once on import.
 */
import { configFunction, type TenantTable } from '#/i18n/tenant';

const ACTIVITY_VERIFICATION_PAGE_TYPE = { DEFAULT: 'default', NEW: 'new' } as const;
type PageType = (typeof ACTIVITY_VERIFICATION_PAGE_TYPE)[keyof typeof ACTIVITY_VERIFICATION_PAGE_TYPE];

/**
 * T4 finds 'new' and so gets true; a tenant without an entry falls to 'default' and gets false.
 */
const pageTypes: TenantTable<PageType> = { T4: 'new', default: 'default' };
const getActivityVerificationPageType = (): PageType => configFunction(pageTypes);
export const shouldUseNewActivityVerificationPage = (): boolean =>
  getActivityVerificationPageType() === ACTIVITY_VERIFICATION_PAGE_TYPE.NEW;

const newCheckIn: TenantTable<boolean> = { T4: true, default: false };
export const shouldUseNewCheckInDetailPage = (): boolean => configFunction(newCheckIn);
