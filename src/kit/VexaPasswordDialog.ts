/*
 * Makes a short password dialog by handing `VexaDialog` to the shared factory.
 */
import { shortPasswordDialog } from './password/shortPasswordDialog';
import { VexaDialog } from './VexaDialog';

export const VexaPasswordDialog = { ShortPasswordDialog: shortPasswordDialog(VexaDialog) };
