import { TopView } from '../page/TopView';
import { KivDialog } from './KivDialog';
import { KivDialog2 } from './KivDialog2';
import { isLoginExpiredShown } from './loginExpiredDialog';

/**
 * Takes a question away that was put above the pages and that nobody has answered, as when a notice opens another page:
 * it would be answered for the wrong one. That counts as a no. An expired login still has to be seen.
 */
export function dropQuestions(): void {
  if (!isLoginExpiredShown()) KivDialog.hide();
  KivDialog2.hide();
  TopView.removeForPages();
}
