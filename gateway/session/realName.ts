import dayjs from 'dayjs';
import { stored } from '../core/store';
import type { GatewayFunctions } from '../core/types';
import { maskedPhone } from '../customer/data/customers';
import { TIME } from '../order/data/orderBook';
import { idCardOf } from './data/idCards';
import { staffByPin } from './data/staff';

/** When staff have shown who they are, by pin. Their numbers aren't kept. */
const verified = stored<Record<string, string>>('realNames', () => ({}));

/** Who calls customers through virtual numbers has to be known to the carrier. */
export const realNameFunctions: GatewayFunctions = {
  'app.realName.detail'(_, { pin = '' }) {
    const { name, phone = '' } = staffByPin(pin) ?? {};
    return { data: { name, phone: maskedPhone(phone), verifiedAt: verified.value[pin] } };
  },
  'app.realName.verify'({ idNumber }: { idNumber: string }, { pin = '' }) {
    if (idNumber?.toUpperCase() !== idCardOf(pin).idNum)
      return { success: false, message: '姓名与身份证号不一致，请核对' };
    verified.change((all) => {
      all[pin] = dayjs().format(TIME);
    });
    return {};
  },
};
