import { Text, type TextProps } from 'react-native';
import { deptTypeEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';

/** Where the staff member belongs: their store, or their department. */
export function DeptName(props: TextProps) {
  const name = useSelect(({ Common: { userInfo, shopInfo } }) => {
    if (userInfo.userDeptType !== deptTypeEnum.SHOP) return userInfo.deptNameDisp;
    return userInfo.shopId ? shopInfo.name : '';
  });
  return <Text {...props}>{name}</Text>;
}
