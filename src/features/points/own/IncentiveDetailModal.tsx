/*
 * Shows a granted card in a tall sheet over a gradient: praise, the card's picture, its name with
 * the points, the time and the reason. Everything comes from the record passed in, and both the
 * sheet's button and its closing call the same onClose. Evidence pictures get their own section
 * below the remark, which is left out when there are none; pressing one opens the photo preview.
 */
import { ScrollView, Text, View } from 'react-native';
import { GradientGround } from '#/components/page/GradientGround';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { showPhoto } from '#/features/order/photos/PhotoPreview';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { cardPictureOf } from '../parts/CardPicture';
import { SignedPoints } from '../parts/SignedPoints';
import { Thumbnails } from '../parts/Thumbnails';
import type { PointsRecord } from '../pointsRecords';

interface Props {
  visible: boolean;
  /**
   * Must be a record even while the sheet is hidden, because its fields are read on each render.
   */
  data: PointsRecord;
  onClose: () => void;
}

/** A card that the staff member was granted, and what for. */
export function IncentiveDetailModal({ visible, data, onClose }: Props) {
  const s = useStyles();
  // The two ends of the gradient: it starts in the tint at the top and runs out into the card
  // colour at the bottom.
  const { tint, card } = useColors();
  // Missing texts become empty strings. The attachments get no default, as the length test below
  // copes with their absence.
  const { detailName = '', createTime = '', points, status, evidenceRemark = '', evidenceAttachments } = data;
  const title = t('pointsIncentiveDetail');
  return (
    <SheetPanel visible={visible} title={title} onClose={onClose}>
      <Sheet
        title={title}
        onClose={onClose}
        isTall
        ground={<GradientGround to="bottom" colors={[tint, card]} />}
        button={t('konwnDes')}
        onPress={onClose}
      >
        <ScrollView style={s.flex1} contentContainerStyle={s.body}>
          <Text style={s.praise}>{t('pointsCongratsText')}</Text>
          <VexaImage source={{ uri: cardPictureOf(data) }} placeholder={null} resizeMode="contain" style={s.medal} />
          <View style={s.name}>
            <Text style={[s.fontTitle18, s.fontMedium, s.textCenter]}>{detailName}</Text>
            <SignedPoints points={points} status={status} sign="+" />
          </View>
          <Text style={s.fontSubtitle14}>{createTime}</Text>
          <View style={s.reason}>
            <Text style={s.fontTitle16}>{evidenceRemark}</Text>
            {Boolean(evidenceAttachments?.length) && (
              <View style={s.pictures}>
                <Thumbnails
                  label={t('pointsAttachment')}
                  pictures={evidenceAttachments}
                  onPress={(uri) => showPhoto({ uri })}
                />
              </View>
            )}
          </View>
        </ScrollView>
      </Sheet>
    </SheetPanel>
  );
}

/**
 * The body centres its children, so the reason needs `alignSelf: 'stretch'` to fill the width. The
 * medal's transparent background lets the gradient show where a picture fitted with "contain"
 * leaves part of the 160 by 160 square empty.
 */
const useStyles = makeStyles((c) => ({
  body: { alignItems: 'center', paddingHorizontal: 16, paddingTop: 8, paddingBottom: 24 },
  praise: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: c.deep },
  medal: { width: 160, height: 160, marginVertical: 16, backgroundColor: 'transparent' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  reason: { alignSelf: 'stretch', marginTop: 24, padding: 16, borderRadius: 8, backgroundColor: c.field },
  pictures: { alignItems: 'center', marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: c.outline },
}));
