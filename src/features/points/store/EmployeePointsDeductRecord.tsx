/*
 * Shows a store's deductions as a list with a filter, a detail view and a way to the form for a
 * new one. `StoreRecords` does the loading and layout; this screen hands it the query, the texts,
 * the card and the facts of a record. The bar also leads to the table of rates.
 */
import FileText from 'lucide-react-native/icons/file-text';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import { BarButton } from '#/components/page/NavigationBar';
import { showPhoto } from '#/features/order/photos/PhotoPreview';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Granted } from '../parts/Granted';
import { RecordCard } from '../parts/RecordCard';
import { SignedPoints } from '../parts/SignedPoints';
import { Thumbnails } from '../parts/Thumbnails';
import type { PointsRecord } from '../pointsRecords';
import { queryDeductRecords } from '../pointsService';
import { StoreRecords } from './StoreRecords';

/** The points that the store has taken from its staff. */
export default function EmployeePointsDeductRecord() {
  // The list is a child of `Granted`, so it mounts, and starts loading, only if that renders its
  // children. The title is given to both, as either may be what fills the page.
  return (
    <Granted button="PointsDeduct" title={t('pointsDeductCardTitle')}>
      <StoreRecords
        title={t('pointsDeductCardTitle')}
        rightCon={(showFilter) => (
          <>
            <BarButton
              icon={FileText}
              label={t('pointsDeductRuleTitle')}
              onPress={() => Actions.push({ routeName: 'EmployeePointsDeductRule' })}
            />
            <BarButton icon={SlidersHorizontal} label={t('filter')} onPress={showFilter} />
          </>
        )}
        load={queryDeductRecords}
        timeTitle={t('pointsDeductTime')}
        renderCard={(record, open) => (
          <RecordCard
            record={record}
            sign="-"
            person={record.userName}
            text={record.deductReason}
            textLines={3}
            onPress={open}
          />
        )}
        detail={{ title: t('pointsDeductDetail'), button: t('keyIKnow'), facts: factsOf }}
        action={{
          title: t('pointsDeductFormTitle'),
          onPress: () => Actions.push({ routeName: 'EmployeePointsDeductPoints' }),
        }}
      />
    </Granted>
  );
}

/**
 * Turns a record into the labelled lines of the detail view. Any field may be missing, so the
 * texts default to empty and their lines keep their place.
 */
function factsOf({ userName = '', detailName = '', createTime = '', deductReason = '', ...record }: PointsRecord) {
  // `points` carries no sign in the record, so the minus is passed along here, as it is on the
  // card.
  const { points, status, evidenceAttachments } = record;
  // Without pictures the last entry is `false` rather than a line, so whatever reads this list
  // must skip such an entry.
  return [
    { label: t('pointsDeductDetailEmployee'), value: userName },
    { label: t('pointsDeductItem'), value: detailName },
    { label: t('pointsDeductScore'), value: <SignedPoints points={points} status={status} sign="-" size={16} /> },
    { label: t('pointsDeductViolationTime'), value: createTime },
    { label: t('pointsDeductReason'), value: deductReason },
    Boolean(evidenceAttachments?.length) && {
      label: t('pointsAttachment'),
      value: (
        <Thumbnails
          label={t('pointsAttachment')}
          pictures={evidenceAttachments}
          onPress={(uri) => showPhoto({ uri })}
        />
      ),
    },
  ];
}
