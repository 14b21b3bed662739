/*
 * Sets up the shared booking form for giving points, with the positive direction and the card
 * texts, inside `Granted` for the `PointsIssue` button. The finished booking goes to the
 * `UserPoints/grantPoints` effect, with the reason as `evidenceRemark`.
 */
import { useEffect } from 'react';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { setGrantPointsPV } from '#/shell/tracks/staff';
import { DirectionEnum } from '../constants';
import { Granted } from '../parts/Granted';
import { BookingForm } from './BookingForm';
import { sent } from './sent';

/** Grants a colleague a card. */
export default function EmployeePointsGrant() {
  // The empty list keeps later renders from tracking the page again. It stands outside `Granted`,
  // so it runs whatever that renders.
  useEffect(() => setGrantPointsPV(), []);
  return (
    <Granted button="PointsIssue" title={t('pointsGrantTitle')}>
      <BookingForm
        direction={DirectionEnum.POSITIVE}
        texts={{
          title: 'pointsGrantTitle',
          employee: 'pointsIssueDetailEmployee',
          item: 'pointsIssueDetailCardType',
          itemPanel: 'pointsIssueCardTypeTitle',
          chooseItem: 'pointsChooseCardType',
          reason: 'pointsIssueDetailReason',
          confirm: 'pointsGrantConfirm',
        }}
        onSubmit={async (booking, evidenceRemark) => {
          const params = { ...booking, evidenceRemark };
          await dispatch({ type: 'UserPoints/grantPoints', params, successCallBack: sent('pointsGranted') });
        }}
      />
    </Granted>
  );
}
