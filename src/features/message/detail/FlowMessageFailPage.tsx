/*
 * Plain notice page that loads nothing: one picture and one line of text in the page frame, where
 * the frame's arrow and the system back both lead to the message center through useWayToMessages.
 */
import { flow_msg_fail } from '#/components/images/icons';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useWayToMessages } from './useWayToMessages';

/** Says that an approval takes more than a phone. */
export default function FlowMessageFailPage() {
  const s = useCommonStyles();
  const back = useWayToMessages();
  return (
    <PageContainer title={t('approvalDetail')} leftFunc={back} style={s.bgColorGray}>
      <ListEmptyImage type={flow_msg_fail} text={t('notSupportMobileApproval')} />
    </PageContainer>
  );
}
