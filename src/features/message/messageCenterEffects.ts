export { fetchGroupSummary, fetchMessageListByGroup, switchFirstLevel, switchSecondLevel } from './model/groupEffects';
export { changeSearchValue, queryMessageDetailById, queryMessageList } from './model/singleGroupEffects';
export {
  appActive,
  jumpToHomeHandle,
  messageLogout,
  queryDisplayDays,
  queryMessageCountAndGroupList,
  reportRead,
} from './model/unreadEffects';
export * from './push/pushEffects';
