/*
 * Shows the sales total of a month with a tab for each role of the staff member. The card keeps no
 * state: `summary` brings the roles, the chosen role and the amount, and a tap on another tab only
 * reports its `tagPerson` through `onChoose`. The mark therefore moves when a new summary arrives,
 * not at the tap. The link to the details passes on the role of the present summary.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { ScrollView, Text, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import type { SalesMonth } from '#/features/results/performance/salesService';
import type { Loaded } from '#/features/results/performance/useSalesMonth';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { numberFixTwo } from '#/shell/utils/amounts';

/**
 * Heights of a decorative picture, not sales figures. They also serve as React keys, so no two may
 * be equal, and none may exceed the 62 of the view box.
 */
const bars = [18, 30, 24, 42, 36, 56];

/**
 * Bars stand 16 apart and grow up from the bottom edge. The first has x = 3 and y = 62 - 18 = 44;
 * the last has x = 5 * 16 + 3 = 83 and ends at 93, within the width of 96. Only the last is drawn
 * at full strength.
 */
function ChartPicture() {
  return (
    <Svg aria-hidden width={px2dp(96)} height={px2dp(62)} viewBox="0 0 96 62">
      {bars.map((height, at) => (
        <Rect
          key={height}
          x={at * 16 + 3}
          y={62 - height}
          width={10}
          height={height}
          rx={2}
          fill="#D4A92A"
          opacity={at === bars.length - 1 ? 1 : 0.35}
        />
      ))}
    </Svg>
  );
}

interface Props {
  /**
   * Undefined until the first answer, which shows the placeholder and marks the card as busy. Null
   * when that first request failed: the card is then no longer busy, has no tabs, and still draws
   * a price.
   */
  summary: Loaded<SalesMonth>;
  onChoose: (tagPerson: string) => void;
}

/** The staff member's month, under the role that they choose. */
export function MonthCard({ summary, onChoose }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const roles = summary?.tagPersonList ?? [];
  // `findIndex` gives -1 when the summary names no role or one that isn't in the list; `Math.max`
  // turns that into 0, so the first tab is marked. With the second of three roles named, the
  // result is 1.
  const chosen = Math.max(
    0,
    roles.findIndex(({ tagPerson }) => tagPerson === summary?.tagPerson),
  );
  return (
    <View aria-busy={summary === undefined} style={s.card}>
      <GradientGround colors={['#FFFFFF', '#FBF3E3']} to="corner" isPale />
      <View style={s.head}>
        <ScrollView horizontal role="tablist" showsHorizontalScrollIndicator={false} contentContainerStyle={s.roles}>
          {roles.map(({ tagPerson, tagPersonName }, at) => (
            <KivTouchableOpacity
              key={tagPerson}
              role="tab"
              aria-selected={at === chosen}
              isNeedTimeOut={false}
              style={s.role}
              onPress={() => at !== chosen && onChoose(tagPerson)}
            >
              <Text style={at === chosen ? [s.fontTitle18, s.fontMedium] : s.fontTitle14}>{tagPersonName}</Text>
              {at === chosen && <View style={s.mark} />}
            </KivTouchableOpacity>
          ))}
        </ScrollView>
        <KivTouchableOpacity
          role="link"
          timeOut={500}
          style={s.link}
          onPress={() => Actions.push({ routeName: 'SalesPerformanceView', props: { tagPerson: summary?.tagPerson } })}
        >
          <Text style={s.fontSubtitle12}>{t('performanceDetails')}</Text>
          <Picture source={ChevronRight} size={14} color={text2} />
        </KivTouchableOpacity>
      </View>
      <View style={s.body}>
        <View style={s.flex1}>
          <Text style={s.fontSubtitle12}>{t('salesPerfMonthTotal')}</Text>
          {summary === undefined ? (
            <PlaceholderBlock style={s.block} />
          ) : (
            <Price amount={numberFixTwo(summary?.performance)} size={28} />
          )}
        </View>
        <ChartPicture />
      </View>
    </View>
  );
}

/**
 * The mark is centred under its tab by starting at half the width and going back 8, half of its
 * own 16. Change both numbers together.
 */
const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, borderWidth: 1, borderColor: c.card, backgroundColor: c.card, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  roles: { gap: 20 },
  role: { height: 44, justifyContent: 'center' },
  mark: {
    position: 'absolute',
    bottom: 4,
    left: '50%',
    width: 16,
    height: 4,
    marginLeft: -8,
    borderRadius: 2,
    backgroundColor: c.mark,
  },
  link: { height: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  body: { flexDirection: 'row', alignItems: 'flex-end', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  block: { width: 160, height: 28, marginVertical: 4 },
}));
