/*
 * Looks up the company details for a special invoice in a fixed table, by the customer's pin, and
 * answers them unchanged.
 */
import type { GatewayFunctions } from '../core/types';

/** Companies that are registered for value-added tax, by customer. Only they get special invoices. */
const companies: Readonly<Record<string, object>> = {
  qingfeng: {
    company: '杭州清风装饰有限公司',
    taxNo: '91330109MA2TEST0X1',
    customerRegAddress: '杭州市萧山区市心北路 777 号',
    customerRegPhone: '0571-82000104',
    customerBankName: '云栖银行萧山支行',
    customerBankAccount: '6200 0000 0000 0104',
  },
  su_wan: {
    company: '杭州晚晚设计工作室',
    taxNo: '92330108MA2TEST0X2',
    customerRegAddress: '杭州市滨江区江晖路 88 号',
    customerRegPhone: '0571-86000101',
    customerBankName: '云栖银行滨江支行',
    customerBankAccount: '6200 0000 0000 0101',
  },
};

/**
 * A customer without a company is no failure: `data` is null then. It is not left undefined,
 * because JSON would drop the field.
 */
export const checkoutInvoiceFunctions: GatewayFunctions = {
  'app.invoice.getQualification': ({ customerPin }: { customerPin: string }) => ({
    data: companies[customerPin] ?? null,
  }),
};
