/*
 * Answers for a component whether the user may press a points button, by looking for its code
 * among the children of the points menu in the store; without a match the answer is no.
 */
import { ALLOWED_MENU_ROUTERS, GetChildMenuList, PERMISSION_BUTTONS } from '#/features/permissions/permissions';
import { useSelect } from '#/shell/store';

export type PointsButton = 'PointsIssue' | 'PointsDeduct' | 'PointsBasicOperation';

/** Whether the menu of points brings the right to do something. */
export function useMay(button: PointsButton): boolean {
  const powerInfoList = useSelect((state) => state.PowerInfo.powerInfoList);
  const granted = GetChildMenuList(powerInfoList, ALLOWED_MENU_ROUTERS.EmployeePointsHome);
  return granted.some(({ menuCode }) => menuCode === PERMISSION_BUTTONS[button]);
}
