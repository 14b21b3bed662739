/*
 * Keeps which skin each account has chosen and answers with that skin or with the list. Saving
 * admits only known codes, and reading passes an absent choice on as undefined, for which the data
 * functions fall back to the usual look.
 */
import { stored } from '../core/store';
import type { Call, GatewayFunctions } from '../core/types';
import { skinCodes, skinInUse, skinsFor } from './data/skins';

/** Codes of skins by pin and tenant. */
const chosenSkins = stored<Record<string, string>>('skins', () => ({}));
/**
 * The same pin may have another skin under another tenant.
 */
const ownerOf = ({ pin, tenant }: Call) => `${pin} ${tenant}`;

export const skinFunctions: GatewayFunctions = {
  'app.base.user.theme.inUse': (_, call) => ({ data: skinInUse(chosenSkins.value[ownerOf(call)], call.language) }),
  'app.base.user.theme.list': (_, call) => ({ data: skinsFor(chosenSkins.value[ownerOf(call)]) }),
  'app.base.user.theme.save'({ code }: { code: string }, call) {
    if (!skinCodes.includes(code)) return { success: false, message: '主题不存在' };
    chosenSkins.change((all) => {
      all[ownerOf(call)] = code;
    });
    return {};
  },
};
