/*
 * Shows one deduction in a bottom sheet, as a list of facts with the appeal's stamp beside the
 * first. The record's appeal state settles what the single button says and does: file an appeal,
 * view its result, or just close. The sheet does no navigation itself; it closes and then hands
 * the record to its caller. Stamp takes its look from getAppealStyle, so it agrees with the text
 * on the list's card.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { showPhoto } from '#/features/order/photos/PhotoPreview';
import { t } from '#/i18n/i18n';
import { mayAppeal, wasAppealed } from '../constants';
import { DetailSheet } from '../parts/DetailSheet';
import { SignedPoints } from '../parts/SignedPoints';
import { Thumbnails } from '../parts/Thumbnails';
import type { PointsRecord } from '../pointsRecords';
import { getAppealStyle } from './appealStates';

interface Props {
  visible: boolean;
  /**
   * Needed even while the sheet is hidden, since the facts are built on each render; the list
   * passes an empty record then.
   */
  data: PointsRecord;
  onClose: () => void;
  onActionPress: (record: PointsRecord) => void;
}

/** Points that the staff member has lost, why, and the way to an appeal. */
export function DeductDetailModal({ visible, data, onClose, onActionPress }: Props) {
  // The defaults replace undefined only, and keep the string facts strings, which DetailSheet
  // wraps in a Text of its own.
  const { detailName = '', createTime = '', points, status, feedbackSourceName = '', evidenceRemark = '' } = data;
  const title = t('pointsDeductDetail');
  // A message key, or false when the record can neither be appealed nor has been. False falls back
  // to 'keyIKnow' for the button, whose press then only closes the sheet.
  const action = mayAppeal(data) ? 'pointsDeductBtnAppeal' : wasAppealed(data) && 'pointsDeductBtnViewResult';
  return (
    <SheetPanel visible={visible} title={title} onClose={onClose}>
      <DetailSheet
        title={title}
        onClose={onClose}
        facts={[
          { label: t('pointsDeductItem'), value: detailName, mark: <Stamp isAppealed={data.isAppealed} /> },
          { label: t('pointsChange'), value: <SignedPoints points={points} status={status} sign="-" size={16} /> },
          { label: t('pointsDeductTime'), value: createTime },
          { label: t('pointsDeductSource'), value: feedbackSourceName },
          { label: t('pointsDeductReason'), value: evidenceRemark },
          Boolean(data.evidenceAttachments?.length) && {
            label: t('pointsAttachment'),
            value: (
              <Thumbnails
                label={t('pointsAttachment')}
                pictures={data.evidenceAttachments}
                onPress={(uri) => showPhoto({ uri })}
              />
            ),
          },
        ]}
        button={t(action || 'keyIKnow')}
        onPress={() => {
          // Closing clears the caller's opened record, yet `data` still holds the one this render
          // was given, so the action below gets the right record.
          onClose();
          if (action) onActionPress(data);
        }}
      />
    </SheetPanel>
  );
}

/** How the appeal stands, across the corner of the record. */
function Stamp({ isAppealed }: Pick<PointsRecord, 'isAppealed'>) {
  const s = useStyles();
  // The empty object keeps the destructuring from failing where the state has no style.
  const { stamp, text } = getAppealStyle(isAppealed) ?? {};
  // A deduction that is still open to appeal has a text but no stamp, so nothing is drawn for it.
  if (!stamp || !text) return null;
  return (
    <View>
      <Picture source={stamp.picture} size={64} />
      <View style={[StyleSheet.absoluteFill, s.columnJustifyCenter]}>
        <Text numberOfLines={1} style={[s.word, { color: stamp.color }]}>
          {t(text)}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  word: { fontSize: 12, lineHeight: 18, fontWeight: '600', transform: [{ rotate: '-30deg' }] },
}));
