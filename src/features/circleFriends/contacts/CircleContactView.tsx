/*
 * Shows two tabs of circle friends and lets staff open or call one. On a wide page the list stands
 * beside a pane, and opening a friend fills that pane; on a narrow one it pushes the detail page.
 * Both ways get the same data, the friend's ids with the dates of the month so far. The call panel
 * sits outside the list, so one panel serves whichever friend was chosen last.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { ListTabs } from '#/components/list/ListTabs';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { CallPanel } from '#/features/followUp/call/CallPanel';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { FriendPane } from './detail/CircleContactDetailView';
import { FriendList } from './FriendList';
import type { Friend, FriendPeriod } from './friendRecords';

type Kind = 'recommended' | 'served';

/** What came of a friend in the month so far. */
function thisMonth({ qyId, qyPin }: Friend): FriendPeriod {
  // Today by the device's clock, included in the period: on "2026-12-17" it runs from "2026-12-01"
  // to "2026-12-17", and on the first of a month it is a single day.
  const endDate = dayjs().format('YYYY-MM-DD');
  return { qyId, qyPin, startDate: `${endDate.slice(0, 7)}-01`, endDate };
}

/** The circle friends whom a staff member has won, and those whom they look after. */
export default function CircleContactView() {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const [kind, setKind] = useState<Kind>('recommended');
  // Set only on a wide page. If the page turns narrow it is kept but not shown, and the pane has
  // it again once there is room.
  const [opened, setOpened] = useState<FriendPeriod>();
  // Stays set when the panel closes, as closing changes just isShowCall; the next call replaces
  // it.
  const [called, setCalled] = useState<Friend>();
  const [isShowCall, setShowCall] = useState(false);
  const isRec = kind === 'recommended';
  const open = (friend: Friend) => {
    const qyInfo = thisMonth(friend);
    if (isWide) setOpened(qyInfo);
    else Actions.push({ routeName: 'CircleContactDetailView', props: { qyInfo, isRec } });
  };
  return (
    <PageContainer title={t('circleContacts')} hasBottomTabBar style={s.bgColorGray}>
      <View style={[s.flex1, isWide && s.columns]}>
        <View style={isWide ? s.list : s.flex1}>
          <ListTabs
            columns={1}
            tabs={[
              { name: t('friendsRecommended'), value: 'recommended' },
              { name: t('friendsServed'), value: 'served' },
            ]}
            chosen={kind}
            onChoose={(value) => {
              setKind(value);
              // Here kind is still the tab before the press. Pressing the chosen tab again keeps
              // the open friend, while a real change clears the pane, whose friend belongs to the
              // other list. The list itself starts afresh through its key.
              if (value !== kind) setOpened(undefined);
            }}
          />
          <FriendList
            key={kind}
            isRec={isRec}
            openedId={isWide ? opened?.qyId : undefined}
            onOpen={open}
            onCall={(friend) => {
              // The friend is set along with the flag, so the panel opens with the name and phone
              // of the row that was pressed.
              setCalled(friend);
              setShowCall(true);
            }}
          />
        </View>
        {isWide && (
          <View style={s.pane}>
            {opened ? (
              <FriendPane key={opened.qyId} qyInfo={opened} isRec={isRec} />
            ) : (
              <ListEmptyImage type={ListEmptyImage.ImgType[3]} text={t('chooseCircleFriend')} />
            )}
          </View>
        )}
      </View>
      <CallPanel
        visible={isShowCall}
        name={called?.qyName}
        phone={called?.mobile}
        customerPhoneEncrypt={called?.customerPhoneEncrypt}
        onClose={() => setShowCall(false)}
      />
    </PageContainer>
  );
}

/**
 * Without the hidden overflow, children with grounds of their own would cover the rounded corners.
 */
const roundedTop = { borderTopLeftRadius: 8, borderTopRightRadius: 8, overflow: 'hidden' } as const;

const useStyles = makeStyles((c) => ({
  columns: { flexDirection: 'row', gap: 16, paddingTop: 24, paddingHorizontal: 24 },
  list: { width: 400, ...roundedTop },
  pane: { flex: 1, backgroundColor: c.card, ...roundedTop },
}));
