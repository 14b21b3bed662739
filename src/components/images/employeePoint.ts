/** Pictures of the staff's points. All together: `import * as EmployeePointImages`. */
export { default as aiArrowIcon } from 'lucide-react-native/icons/chevron-right';
export { default as aiBtnIcon } from 'lucide-react-native/icons/sparkles';
export { default as deleteIcon } from 'lucide-react-native/icons/trash-2';
export {
  DeductGround as deductBgIcon,
  IncentiveGround as incentiveBgIcon,
  MyPoints as myPointsIcon,
  PointsDeduction as deductionPointsIcon,
  PointsIssue as pointsIssueIcon,
  ScanGlow as scanLineGlow,
  StampAppealing as appealingIcon,
  StampFailed as appealFailedIcon,
  StampSucceeded as appealSucceedIcon,
} from './pointsDrawings';
