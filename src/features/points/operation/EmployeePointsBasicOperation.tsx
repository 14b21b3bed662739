/*
 * Lists the summaries that queryBasicOperationList returns and lets the user confirm them one by
 * one. The list lives in its own component below Granted, so it mounts, and asks for its records,
 * only when Granted renders its children. Pressing a card's button dispatches the confirmation;
 * its success callback marks the code as sent, shows a toast and refreshes the list.
 */
import { useState } from 'react';
import { KivToast } from '#/components/dialog/KivToast';
import { emptyIcon2 } from '#/components/images/icons';
import { RecordRows } from '#/components/list/RecordRows';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { Granted } from '../parts/Granted';
import { NoticeBar } from '../parts/NoticeBar';
import type { OperationSummary } from '../pointsRecords';
import { queryBasicOperationList } from '../pointsService';
import { RecordCard } from './RecordCard';

/** Where staff confirm what their basic operations of each month have come to. */
export default function EmployeePointsBasicOperation() {
  return (
    <Granted button="PointsBasicOperation" title={t('pointsBasicOperationTitle')}>
      <Summaries />
    </Granted>
  );
}

const keyOf = ({ summaryCode }: OperationSummary) => summaryCode;

/**
 * Fits an answer that carries the whole list into the paged shape that useRecords takes: `last:
 * true` says that no page follows. The answer's other fields pass through unchanged, and without
 * data the content is undefined.
 */
async function load() {
  const answer = await queryBasicOperationList();
  return { ...answer, data: { content: answer.data?.list, last: true } };
}

function Summaries() {
  const s = useCommonStyles();
  const list = useRecords({ load, first: {}, keyOf });
  const alone = useAlone();
  // Codes confirmed since this screen mounted; a card found here drops its button without waiting
  // for the refreshed list.
  const [sent, setSent] = useState<readonly string[]>([]);

  const confirm = ({ summaryCode }: OperationSummary) =>
    alone(() =>
      dispatch({
        type: 'UserPoints/confirmBasicOperation',
        params: { summaryCode },
        successCallBack() {
          // The updater form adds to the latest codes, so confirmations that finish close together
          // are all kept.
          setSent((codes) => [...codes, summaryCode]);
          KivToast.show(t('pointsBasicOperationConfirmSuccess'));
          list.onRefresh();
        },
      }),
    );
  return (
    <PageContainer title={t('pointsBasicOperationTitle')} style={s.bgColorGray}>
      <NoticeBar text={t('pointsBasicOperationTip')} />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={(item) => <RecordCard item={item} isSent={sent.includes(item.summaryCode)} onConfirm={confirm} />}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon2, text: t('noPointsRecords') }}
      />
    </PageContainer>
  );
}
