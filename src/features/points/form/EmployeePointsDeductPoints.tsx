/*
 * Sets up the shared booking form for taking points: the negative direction, the deduction texts
 * and the display of what the item counts. `Granted` stands around it with the `PointsDeduct`
 * button, and the finished booking goes to the `UserPoints/deductCreate` effect.
 */
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { DirectionEnum } from '../constants';
import { Granted } from '../parts/Granted';
import { BookingForm } from './BookingForm';
import { sent } from './sent';

/** Takes points from a colleague. */
export default function EmployeePointsDeductPoints() {
  return (
    <Granted button="PointsDeduct" title={t('pointsDeductFormTitle')}>
      <BookingForm
        direction={DirectionEnum.NEGATIVE}
        texts={{
          title: 'pointsDeductFormTitle',
          employee: 'pointsDeductDetailEmployee',
          item: 'pointsDeductItem',
          itemPanel: 'pointsDeductItemTitle',
          chooseItem: 'pointsChooseItem',
          reason: 'pointsDeductReason',
          confirm: 'pointsDeductConfirm',
        }}
        showPoints
        onSubmit={async (booking, deductReason) => {
          // The reason travels as `deductReason` here, whereas granting sends it as
          // `evidenceRemark`.
          const params = { ...booking, deductReason };
          await dispatch({ type: 'UserPoints/deductCreate', params, successCallBack: sent('pointsDeducted') });
        }}
      />
    </Granted>
  );
}
