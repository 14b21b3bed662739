/*
 * Shows the cards a store has granted and leads to the page for granting more. StoreRecords asks
 * load for the records, and load keeps the promise of its latest request in newest. A tap on the
 * foot button reads the remaining number from that same answer, so granting needs no request of
 * its own. useRule supplies the kinds of cards for the filter, and each opening of the filter
 * calls its reload, which asks again if they had failed to load.
 */
import { useEffect, useRef } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { setIssueRecordPV } from '#/shell/tracks/staff';
import { DirectionEnum } from '../constants';
import { buildProblemItemLookup } from '../form/problemItems';
import { CardPicture, cardPictureOf } from '../parts/CardPicture';
import { Granted } from '../parts/Granted';
import { RecordCard } from '../parts/RecordCard';
import { Thumbnails } from '../parts/Thumbnails';
import type { PointsRecord } from '../pointsRecords';
import { queryIssueRecords } from '../pointsService';
import { useRule } from '../useRule';
import type { RecordFilter } from './RecordFilterDrawer';
import { StoreRecords } from './StoreRecords';

/** The cards that the store has granted its staff. */
export default function EmployeePointsIssueRecord() {
  return (
    <Granted button="PointsIssue" title={t('pointsIssueTitle')}>
      <IssueRecords />
    </Granted>
  );
}

function IssueRecords() {
  const { shopId } = useSelect((state) => state.Common.userInfo);
  const { entries, reload } = useRule(DirectionEnum.POSITIVE);
  /** Tells how many cards are left. After a grant it may still be on its way. */
  const newest = useRef<ReturnType<typeof queryIssueRecords>>(undefined);
  useEffect(() => setIssueRecordPV(), []);

  function load(filter: RecordFilter, page: number) {
    // Without a shop the query has no storeCode at all; a shopId of 7 gives storeCode '7'.
    const store = shopId == null ? {} : { storeCode: String(shopId) };
    // The promise is kept rather than its answer, so that grant can wait for a request that is
    // still running. The next load replaces it, whatever its page or filter.
    newest.current = queryIssueRecords({ ...filter, ...store }, page);
    return newest.current;
  }
  async function grant(): Promise<void> {
    // Taken before the wait: once another page has come on top, neither the toast nor the grant
    // page may appear over it.
    const isStillOnTop = notePage();
    const answer = await KivLoading.during(async () => newest.current);
    if (!isStillOnTop()) return;
    // Just an exact 0 holds the manager back. If the answer has no data or no number, the grant
    // page opens.
    if (answer?.data?.remainingGrant === 0) toast(t('pointsAllGrantedNotice'));
    else Actions.push({ routeName: 'EmployeePointsGrant' });
  }
  return (
    <StoreRecords
      title={t('pointsIssueTitle')}
      load={load}
      cardTypeList={[...buildProblemItemLookup(entries)].map(([value, { detailName: name }]) => ({ value, name }))}
      onShowFilter={reload}
      timeTitle={t('pointsIncentiveTime')}
      renderCard={(record, open) => (
        <RecordCard
          record={record}
          sign="+"
          picture={cardPictureOf(record) && <CardPicture uri={cardPictureOf(record)} />}
          person={record.userName}
          text={record.evidenceRemark}
          onPress={open}
        />
      )}
      detail={{ title: t('pointsIssueDetailTitle'), button: t('pointsIssueDetailGotIt'), facts: factsOf }}
      action={{ title: t('pointsGrantTitle'), onPress: grant }}
    />
  );
}

/**
 * StoreRecords calls this with noRecord too, while no card is opened. The defaults fill in for
 * undefined, not for null.
 */
const factsOf = ({ userName = '', detailName = '', evidenceRemark = '', evidenceAttachments }: PointsRecord) => [
  { label: t('pointsIssueDetailEmployee'), value: userName },
  { label: t('pointsIssueDetailCardType'), value: detailName },
  { label: t('pointsIssueDetailReason'), value: evidenceRemark },
  {
    label: t('pointsIssueDetailAttachment'),
    value: <Thumbnails label={t('pointsIssueDetailAttachment')} pictures={evidenceAttachments} />,
  },
];
