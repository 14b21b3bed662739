import { ClientTypeEnum } from '#/shell/clientType';
import { KivDialog } from './KivDialog';
import { KivDialog2 } from './KivDialog2';

/** The dialogs that belong to a kind of device. */
export const getDialog = (clientType?: string | null): typeof KivDialog | typeof KivDialog2 =>
  clientType === ClientTypeEnum.pad || clientType === ClientTypeEnum.largeScreen ? KivDialog2 : KivDialog;
