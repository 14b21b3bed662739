/*
 * Makes its dialog with the same factory, but hands it `VexaDialogForPassword`.
 */
import { shortPasswordDialog } from './password/shortPasswordDialog';
import { VexaDialogForPassword } from './VexaDialogForPassword';

export const VexaPasswordDialog2 = { ShortPasswordDialog2: shortPasswordDialog(VexaDialogForPassword) };
