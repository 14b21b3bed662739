/*
 * Draws the entry page for tenants with one scanner for everything. The main button runs
 * scanActivityCode, which finds out by itself whether a code stands for a visit or for gifts. The
 * two tiles below push the record lists, VerificationList for gifts and CheckInList for visits.
 * The page holds no state of its own; the colours of the tiles come from the theme at each render.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import * as ActivityVerificationImages from '#/components/images/activityVerification';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { scanActivityCode } from './scanActivityCode';

/**
 * The image gets a capital letter because JSX takes a lower-case tag for a built-in element and
 * not for a component.
 */
const { activityBannerImage: Banner, scanIcon } = ActivityVerificationImages;

/** One scanner for gifts and booked visits, and below it the records of both. */
export function ActivityVerificationByTenant() {
  const s = useStyles();
  const { doneTint, noticeTint } = useColors();
  return (
    <PageContainer title={t('activityVerification')} needScroll style={s.bgColorGray}>
      <View aria-hidden style={s.banner}>
        <Banner />
      </View>
      <View style={s.cards}>
        <View style={s.scan}>
          <Text role="heading" style={[s.fontTitle18, s.fontMedium]}>
            {t('scanActivityCode')}
          </Text>
          <Picture source={scanIcon} size={60} />
          <KivButton kind="main" title={t('scanCode')} style={s.button} onPress={scanActivityCode} />
        </View>
        <View style={s.history}>
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {t('activityHistory')}
          </Text>
          <View style={s.items}>
            <Item
              title={t('giftVerfication')}
              text={t('redemptionRecords')}
              color={doneTint}
              onPress={() => Actions.push({ routeName: 'VerificationList' })}
            />
            <Item
              title={t('appointmentCheckIn')}
              text={t('checkInRecord')}
              color={noticeTint}
              onPress={() => Actions.push({ routeName: 'CheckInList' })}
            />
          </View>
        </View>
      </View>
    </PageContainer>
  );
}

interface ItemProps {
  title: string;
  text: string;
  color: string;
  onPress: () => void;
}

/**
 * One of the tiles that share a row. Each text is held to a single line, since the tile has a
 * fixed height of 60 and a second line would not fit beside the other text. The text column takes
 * the free width, which keeps the arrow at the right edge.
 */
function Item({ title, text, color, onPress }: ItemProps) {
  const s = useStyles();
  const { text2 } = useColors();
  return (
    <KivTouchableOpacity style={[s.item, { backgroundColor: color }]} onPress={onPress}>
      <View style={s.flex1}>
        <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {text}
        </Text>
      </View>
      <Picture source={ChevronRight} size={16} color={text2} />
    </KivTouchableOpacity>
  );
}

/**
 * The negative margin draws the cards 36 up over the lower end of the banner. At the full width of
 * 584 the padding leaves 560 for a card; the history card takes 24 more for its own padding and 12
 * for the gap, so each tile is (536 - 12) / 2 = 262 wide. Of the 128 in height, 24 go to padding
 * and 60 to the tiles, which leaves 44 for the heading and the space under it.
 */
const useStyles = makeStyles((c) => ({
  banner: { height: 280, overflow: 'hidden' },
  cards: { width: '100%', maxWidth: 584, alignSelf: 'center', marginTop: -36, padding: 12, paddingTop: 0, gap: 12 },
  scan: {
    height: 210,
    padding: 16,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 8,
    backgroundColor: c.card,
  },
  button: { width: '100%', height: 40 },
  history: { height: 128, padding: 12, justifyContent: 'space-between', borderRadius: 8, backgroundColor: c.card },
  items: { flexDirection: 'row', gap: 12 },
  item: { flex: 1, height: 60, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', borderRadius: 4 },
}));
