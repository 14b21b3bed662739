/*
 * Shows how an appeal stands, in a coloured band at the top, and below it the contested deduction
 * with the reason and pictures that were filed. `getAppealConfig` turns the state of the record
 * into one title, colour and text, and the same colour fills the page's head and the band so that
 * they read as one area. The page only displays the record it is given; its sole state is which
 * picture is marked.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { APPEALED_FAIL, APPEALED_SUCCESS } from '../constants';
import { Thumbnails } from '../parts/Thumbnails';
import { noRecord, type PointsRecord } from '../pointsRecords';
import { ContestedRecord } from './ContestedRecord';

/**
 * Also what is shown for a state that is neither success nor failure. `as const` keeps the texts
 * as literal message keys instead of widening them to `string`.
 */
const pending = {
  title: 'pointsAppealPendingPageTitle',
  color: '#3A53D0',
  text: 'pointsAppealPendingStatusDesc',
} as const;

/** How the page tells the outcome of an appeal. White words stand on the colour, in both themes. */
function getAppealConfig(isAppealed: number | undefined) {
  if (isAppealed === APPEALED_SUCCESS)
    return { title: 'pointsAppealSuccessPageTitle', color: '#0A7A52', text: 'pointsAppealSuccessStatusDesc' } as const;
  if (isAppealed === APPEALED_FAIL)
    return { title: 'pointsAppealFailPageTitle', color: '#E1240B', text: 'pointsAppealFailStatusDesc' } as const;
  // Reached for an undefined state too, so a page opened without a record still has a title and a
  // colour.
  return pending;
}

/** What has become of an appeal, and what was filed. */
export default function EmployeePointsAppealResult({ item = noRecord }: { item?: PointsRecord }) {
  const s = useStyles();
  // The page is immersive, so the content keeps clear of the system bars by itself: these heights
  // become the padding at the top and the bottom of the scrolled content.
  const { statusBarHeight, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const { title, color, text } = getAppealConfig(item.isAppealed);
  // Index of the marked picture. Pressing the marked one again clears it, and -1 is passed on when
  // there is none, since no index equals it; a fallback of 0 would mark the first picture.
  const [marked, setMarked] = useState<number>();
  const { appealRemark = '', appealAttachments } = item;
  return (
    <PageContainer
      title={t(title)}
      titleStyle={s.white}
      immerse
      immerseBackgroundColor={color}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <ScrollView contentContainerStyle={{ paddingTop: statusBarHeight, paddingBottom: bottomBarHeight }}>
        <View style={[s.band, { backgroundColor: color }]}>
          <Text style={s.state}>{t(text)}</Text>
        </View>
        <View style={s.column}>
          <View style={s.card}>
            <ContestedRecord item={item} />
          </View>
          <View style={[s.card, s.appeal]}>
            <Text style={s.fontSubtitle14}>{t('pointsAppealReasonLabel')}</Text>
            <Text style={s.fontTitle16}>{appealRemark}</Text>
            {Boolean(appealAttachments?.length) && (
              <View style={s.pictures}>
                <Text style={s.fontSubtitle14}>{t('pointsAppealAttachmentLabel')}</Text>
                <Thumbnails
                  label={t('pointsAppealAttachmentLabel')}
                  pictures={appealAttachments}
                  marked={marked ?? -1}
                  onPress={(_, index) => setMarked(index === marked ? undefined : index)}
                />
              </View>
            )}
          </View>
        </View>
      </ScrollView>
    </PageContainer>
  );
}

/**
 * The numbers of `band` and `column` belong together. The column is pulled up by 24 over the band,
 * whose bottom padding is 16 + 24 = 40, so 16 of colour stay visible between the text and the
 * first card. Changing one 24 without the other makes the card cover more of the band or shifts
 * that gap.
 */
const useStyles = makeStyles((c) => ({
  white: { color: '#FFFFFF' },
  // Below the bar, and behind the head of the record.
  band: { paddingTop: 44 + 16, paddingBottom: 16 + 24, paddingHorizontal: 24 },
  state: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: '#FFFFFF' },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, marginTop: -24, paddingHorizontal: 12 },
  card: { borderRadius: 8, backgroundColor: c.card },
  appeal: { gap: 4, padding: 12 },
  pictures: { gap: 8, marginTop: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
