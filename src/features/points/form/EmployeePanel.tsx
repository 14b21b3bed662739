/*
 * Puts the staff search into a sheet and leaves the user's own account out of the results.
 * `PickSheet` asks `getColleagues` for each page and hands back the chosen colleague, which is
 * passed on only if there is one.
 */
import { SheetPanel } from '#/components/sheet/Sheet';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { PickSheet } from '../PickSheet';
import { accountOf, type Colleague } from '../pointsRecords';
import { queryStaffPage } from '../pointsService';

interface Props {
  visible: boolean;
  value?: Colleague;
  onConfirm: (colleague: Colleague) => void;
  onClose: () => void;
}

/** Nobody gives points to themselves. */
async function getColleagues(query: { word: string }, page: number): ReturnType<typeof queryStaffPage> {
  // Read from the store at each request and not once for the module, so it follows a change of the
  // signed-in user.
  const own = accountOf(getStore().getState().Common.userInfo);
  const answer = await queryStaffPage(query, page);
  // Filters after paging: a page of 10 that includes the user comes out with 9 rows. The other
  // fields of the answer are passed on as they came.
  const content = answer.data?.content?.filter((colleague) => accountOf(colleague) !== own);
  return { ...answer, data: { ...answer.data, content } };
}

const keyOf = (colleague: Colleague) => `${accountOf(colleague)} ${colleague.name}`;

/** Chooses the colleague who is given or loses points. */
export function EmployeePanel({ visible, value, onConfirm, onClose }: Props) {
  return (
    <SheetPanel visible={visible} title={t('pointsSelectEmployee')} onClose={onClose}>
      <PickSheet
        title={t('pointsSelectEmployee')}
        load={getColleagues}
        keyOf={keyOf}
        textOf={(colleague) => ({ name: colleague.name || accountOf(colleague), note: accountOf(colleague) })}
        value={value}
        searchPlaceholder={t('pointsSearchEmployee')}
        emptyText={t('pointsNoEmployees')}
        onConfirm={(colleague) => colleague && onConfirm(colleague)}
        onClose={onClose}
      />
    </SheetPanel>
  );
}
