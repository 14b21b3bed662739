import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { FriendDetails, type FriendProps, useFriend } from './FriendDetails';

/** The page of a circle friend, whose name stands in its head once it is known. */
export default function CircleContactDetailView({ qyInfo, isRec }: FriendProps) {
  const s = useCommonStyles();
  const friend = useFriend({ qyInfo, isRec });
  return (
    <PageContainer title={friend.detail ? '' : t('circleFriendDetails')} style={s.bgColorGray}>
      <FriendDetails {...friend} qyInfo={qyInfo} isRec={isRec} />
    </PageContainer>
  );
}

/** The same beside the list of friends, on wide screens. */
export function FriendPane(props: FriendProps) {
  return <FriendDetails {...useFriend(props)} {...props} />;
}
