/*
 * Brings deposits, refunds and prepayments into one shape: the name and phone to show, and what a
 * follow-up is opened with. Each exported function ends in customerOf, which lays out the result,
 * and they differ in the number, source type and module name that reach it. A refund is first
 * merged with its deposit and then goes the deposit's way.
 */
import { SourceTypeEnum } from '#/features/followUp/followUpRecords';
import type { FollowUpProps } from '#/features/followUp/panel/CustomOpenBorder';
import { t } from '#/i18n/i18n';
import { getPrestoreTextByTenant } from '#/i18n/tenant';
import type { DepositCustomer, DepositRefund } from '../daily/depositRecords';
import type { PrestoreCustomer } from '../prestore/prestoreRecords';

/** Whose money it is, and how they are followed up. */
export interface DocumentCustomer {
  customerName?: string;
  customerPhone?: string;
  followUp: FollowUpProps;
}

interface Source {
  businessNo?: string;
  sourceType: number;
  modulesName: string;
}

/**
 * An undefined number becomes an empty string here. In the follow-up, customerName carries the
 * encrypted name and shownName the plain one.
 */
function customerOf(customer: DepositCustomer, { businessNo = '', sourceType, modulesName }: Source): DocumentCustomer {
  const { customerName, customerPhone, customerNameEncrypt, customerPhoneEncrypt, customerPin } = customer;
  return {
    customerName,
    customerPhone,
    followUp: {
      params: { businessNo, documentTypeList: [2], sourceTypeList: [sourceType] },
      customOpenBorderInfo: {
        customerName: customerNameEncrypt,
        shownName: customerName,
        customerPhoneEncrypt,
        customerPin,
        modulesName,
      },
    },
  };
}

export const customerOfDeposit = (customer: DepositCustomer, businessNo?: string): DocumentCustomer =>
  customerOf(customer, { businessNo, sourceType: SourceTypeEnum.RCDJ, modulesName: t('dailyDepositSimple') });

/** Refunds name the customer partly themselves, partly in the deposit that they give back. */
export function customerOfRefund({ depositDetail, ...refund }: DepositRefund): DocumentCustomer {
  // Decided field by field: null or undefined on the refund falls through to the deposit, while an
  // empty string counts as a value and stays.
  const from = <F extends keyof DepositCustomer>(field: F) => refund[field] ?? depositDetail?.[field];
  const customer = {
    customerName: from('customerName'),
    customerPhone: from('customerPhone'),
    customerNameEncrypt: from('customerNameEncrypt'),
    customerPhoneEncrypt: from('customerPhoneEncrypt'),
    customerPin: from('customerPin'),
  };
  return customerOfDeposit(customer, refund.depositNum);
}

/**
 * The spread comes first, so customerCode replaces any customerPin that the record carries.
 */
export const customerOfPrestore = (prestore: PrestoreCustomer & { depositNum?: string }): DocumentCustomer =>
  customerOf(
    { ...prestore, customerPin: prestore.customerCode },
    {
      businessNo: prestore.depositNum,
      sourceType: SourceTypeEnum.YCHF,
      modulesName: t('prestoreDepositOrder', [t(getPrestoreTextByTenant().prestoreDeposit)]),
    },
  );
