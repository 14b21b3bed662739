/*
 * Draws a copy of the filter button over the dimmed page, with a framed text and an arrow beside
 * it. useGuide decides whether the guide is up, and nothing is rendered while it is not. The
 * confirm button and a press elsewhere on the layer run the same close.
 */
import { Text, View } from 'react-native';
import { filterIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { GuideButton, GuideLayer, GuideOutline } from './GuideLayer';
import { REORDER_GUIDE_STORAGE_KEY } from './guideKeys';
import { useGuide } from './useGuide';

interface OrderListFilterGuideProps {
  /** The screen is ready for the guide. */
  show: boolean;
  /**
   * Added to the 44 that the copy stands below it; 0 if left out.
   */
  statusBarHeight?: number;
}

/** Shows once where the filter of the order list is. */
export function OrderListFilterGuide({ show, statusBarHeight = 0 }: OrderListFilterGuideProps) {
  const s = useStyles();
  // With two or more columns s.wide follows s.place in the style array, so its right offset of 12
  // replaces the 0.
  const isWide = useColumns() > 1;
  const [isUp, close] = useGuide(show, REORDER_GUIDE_STORAGE_KEY.ORDER_LIST);
  // Has to stay below the hooks, which must run in the same order on each render.
  if (!isUp) return null;
  // The arrow starts at 89, 52: the middle of the 178 wide drawing, on the upper edge of the
  // frame. A new width or frameTop needs a new arrow too.
  return (
    <GuideLayer title={t('filterGuideTitle')} onClose={close}>
      <View style={[s.place, isWide && s.wide, { top: statusBarHeight + px2dp(44) }]}>
        <View style={s.message}>
          <GuideOutline width={178} height={97} frameTop={52} arrow="M89 52Q89 8 174 8m-8-6l8 6-8 6">
            <Text style={s.fontWhite16}>{t('filterGuideTitle')}</Text>
          </GuideOutline>
          <GuideButton onPress={close} />
        </View>
        <View style={s.filter}>
          <Picture source={filterIcon} size={18} color="#262626" />
          <Text style={s.word}>{t('filter')}</Text>
        </View>
      </View>
    </GuideLayer>
  );
}

const useStyles = makeStyles(() => ({
  place: { position: 'absolute', right: 0, flexDirection: 'row' },
  /** As the row that holds the button. */
  wide: { right: 12 },
  message: { marginTop: 22, gap: 32, alignItems: 'center' },
  filter: {
    width: 62,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#FFF',
  },
  word: { fontSize: 14, lineHeight: 20, color: '#262626' },
}));
