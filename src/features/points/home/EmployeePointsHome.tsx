/*
 * Asks for the roles of the user and shows the manager's home or the personal list, with
 * placeholder rows until that is known. The question is put on mount and through useReturn, and is
 * skipped once it has been answered.
 */
import { useEffect, useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { MANAGER_ROLE_CODES } from '../constants';
import { PersonalPointsList } from '../own/PersonalPointsList';
import { queryUserRoles } from '../pointsService';
import { ManagerHome } from './ManagerHome';

/** Points as the staff member needs them: a manager's home, or simply their own. */
export default function EmployeePointsHome() {
  // Undefined means not known yet, which is why false is compared explicitly below.
  const [isManager, setManager] = useState<boolean>();
  const decide = useSteady(async () => {
    if (isManager !== undefined) return;
    // Noted before the wait, as another page may be opened during it. A failure then shows no
    // toast and pops nothing; isManager stays undefined, so the next return asks again.
    const isStillOnTop = notePage();
    const { success, data } = await queryUserRoles();
    if (success) {
      // A successful answer without a role list counts as not being a manager.
      setManager(data?.roleList?.some(({ roleCode = '' }) => MANAGER_ROLE_CODES.includes(roleCode)) ?? false);
    } else if (isStillOnTop()) {
      toast(t('pointsQueryRoleFailed'));
      Actions.pop();
    }
  });
  useEffect(() => void decide(), [decide]);
  useReturn(() => void decide());

  if (isManager) return <ManagerHome />;
  if (isManager === false) return <PersonalPointsList />;
  return (
    <PageContainer title={t('pointsHomeTitle')}>
      <PlaceholderRows count={4} />
    </PageContainer>
  );
}
