/*
 * Collects a reason and pictures for an appeal against one deduction, which is shown at the top of
 * the form. The reason is kept as typed, while its trimmed form decides whether the button is
 * enabled and is what gets sent. The pictures live in `usePictures`, which serves the picker of
 * `FormPage`, the item in the form and the submit alike.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import { FormPage } from '../FormPage';
import { FormItem } from '../form/FormItem';
import { PicturesItem } from '../form/PicturesItem';
import { ReasonBox } from '../form/ReasonBox';
import { sent } from '../form/sent';
import { usePictures } from '../form/usePictures';
import { noRecord, type PointsRecord } from '../pointsRecords';
import { ContestedRecord } from './ContestedRecord';

/** Contests a deduction. */
export default function EmployeePointsAppeal({ item = noRecord }: { item?: PointsRecord }) {
  const s = useStyles();
  const [reason, setReason] = useState('');
  const pictures = usePictures();
  // A reason of spaces alone trims to an empty text and leaves the form incomplete. The box still
  // gets the untrimmed `reason`, so a space typed at the end does not vanish while writing.
  const appealRemark = reason.trim();

  // Pictures are not required, so the list of addresses may be empty.
  async function submit(): Promise<void> {
    const appealAttachments = pictures.list.map(({ ossUrl }) => ossUrl);
    await dispatch({
      type: 'UserPoints/appealPoints',
      params: { flowId: item.flowId ?? '', appealRemark, appealAttachments },
      successCallBack: sent('pointsAppealSubmitted'),
    });
  }
  return (
    <FormPage
      title={t('pointsAppealTitle')}
      pictures={pictures}
      button={t('pointsAppealSubmit')}
      isComplete={appealRemark !== ''}
      onSubmit={submit}
    >
      <View style={s.card}>
        <ContestedRecord item={item} />
      </View>
      <FormItem label={t('pointsAppealReasonLabel')}>
        <ReasonBox
          label={t('pointsAppealReasonLabel')}
          placeholder={t('pointsEnterAppealReason')}
          value={reason}
          onChange={setReason}
        />
      </FormItem>
      <PicturesItem pictures={pictures} />
    </FormPage>
  );
}

const useStyles = makeStyles((c) => ({
  card: { backgroundColor: c.card },
}));
