/*
 * Builds the start page of trading in: the pictures, the grid of classes and the two guides, below
 * each other or in two columns on a wide screen. On opening it sends for the classes and the shop
 * info, and ClassGrid reads the results from the store, not from props. A press there comes back
 * through choose, which stores the class and opens the choice of a product. When the route closes,
 * leave puts the region back for the next visit.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Refrigerator from 'lucide-react-native/icons/refrigerator';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { noRegion, recycleRegionOf } from '#/features/session/recycleRegion';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { useRouteClosed } from '#/shell/useRouteClosed';
import type { RenewGpsData } from '../tradeInRecords';
import { ClassGrid } from './ClassGrid';
import { BannerPicture, HeaderPicture, ProcessPicture } from './HomePictures';

/** Where stores without a full address begin, once somebody has looked around. */
const defaultRegion = (): RenewGpsData => ({
  province: t('shanxi'),
  provinceRegionCode: 27,
  city: t('xianCity'),
  cityRegionCode: 2376,
  district: t('weiyangDistrict'),
  districtRegionCode: 50230,
  street: t('weiyangPalaceStreet'),
  streetRegionCode: 53679,
  longitude: 108.946741,
  latitude: 34.300009,
});

/**
 * The literal types that "as const" keeps let routeName pass as the name of a route and title as a
 * translation key.
 */
const guides = [
  { routeName: 'Compass1', title: 'oldForNewGuide', icon: Refrigerator },
  { routeName: 'Compass2', title: 'mobileDigitalGuide', icon: Smartphone },
] as const;

/**
 * The code goes into the store before the page opens, so that ChooseOldProduct finds it at its
 * first rendering. ClassGrid passes an empty code when somebody wants to look at another address.
 */
function choose(chosenClassCode: string): void {
  dispatch({ type: 'oldToNew/setChosenClassCode', chosenClassCode });
  Actions.push({ routeName: 'ChooseOldProduct' });
}

/**
 * Dropping the picked region also resets the classes in the reducer, so those of another region
 * don't show up at the next opening. Then renewGpsData goes back to the region of the store, or to
 * the default one, with cityRegionCode 2376, if the store has none. The comparison is by identity:
 * it works only with the very object noRegion.
 */
function leave(): void {
  const region = recycleRegionOf(getStore().getState().Common.shopInfo);
  dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: null });
  dispatch({ type: 'oldToNew/setRenewGpsData', renewGpsData: region === noRegion ? defaultRegion() : region });
}

/** Where an old product begins its way to a new one. */
export default function OldToNewView() {
  const s = useStyles();
  const { text } = useColors();
  const isWide = useColumns() > 1;
  // Only the code of the city is selected, so a change of street alone doesn't load the classes
  // again. The "void" in the effects below matters, too: React would take a returned value for a
  // cleanup function.
  const ownCity = useSelect((state) => state.oldToNew.renewGpsData.cityRegionCode);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store takes other things in
  useEffect(() => void dispatch({ type: 'oldToNew/GetClass' }), [ownCity]);
  // A page that is opened from elsewhere than the menus may come before the store.
  useEffect(() => void dispatch({ type: 'Common/getShopInfoCache' }), []);
  useRouteClosed(leave);
  return (
    <PageContainer
      title={t('renewOldAndNew')}
      rightCon={
        <BarButton
          icon={ClipboardList}
          label={t('recycleOrders')}
          onPress={() => Actions.push({ routeName: 'RenewOrderList' })}
        />
      }
      style={s.bgColorGray}
    >
      <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
        <View style={[s.column, isWide && s.flex1]}>
          <HeaderPicture />
          <ProcessPicture />
          <BannerPicture />
        </View>
        <View style={[s.column, isWide && s.flex1]}>
          <ClassGrid onChoose={choose} />
          <View style={s.guides}>
            {guides.map(({ routeName, title, icon }) => (
              <KivTouchableOpacity key={routeName} style={s.guide} onPress={() => Actions.push({ routeName })}>
                <Text numberOfLines={2} style={s.guideWord}>
                  {t(title)}
                </Text>
                <Picture source={icon} size={32} color={text} />
              </KivTouchableOpacity>
            ))}
          </View>
        </View>
      </ScrollView>
    </PageContainer>
  );
}

/**
 * Given after page, wide turns the direction to a row and replaces the side padding and the gap,
 * while the 12 above and below stay. With flex-start each column keeps its own height.
 */
const useStyles = makeStyles((c) => ({
  page: { padding: 12, gap: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 24, gap: 16 },
  column: { gap: 12 },
  guides: { flexDirection: 'row', gap: 16 },
  guide: {
    flex: 1,
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  guideWord: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '500', color: c.text },
}));
