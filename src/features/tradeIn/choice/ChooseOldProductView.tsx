/*
 * Lets the user say where the old product stands and what class it is, then shows the sizes of
 * that class for that city. Region, classes and chosen class live in the store, while the page
 * itself keeps only whether the region panel is open and a count of presses. A new region is
 * stored and the classes are loaded again; a press on a class stores its code, and the size list
 * is then built anew. The page doesn't request classes on opening, only after a region is picked
 * or when the user retries.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { triangleDownIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { RegionPanel } from '#/features/customer/address/form/RegionPanel';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import { chosenClass, recycleRegion } from '../recycleState';
import { fromRegion, regionText, toRegion } from './regionText';
import { SizeList } from './SizeList';

/**
 * Sends no region along, so the store is the only place from which this page can pass it on.
 */
const loadClasses = () => void dispatch({ type: 'oldToNew/GetClass' });

/** What the old product is, and where it stands. */
export default function ChooseOldProductView() {
  const s = useStyles();
  const { text, text2 } = useColors();
  const region = useSelect(recycleRegion);
  const { classInfo, classLoading } = useSelect((state) => state.oldToNew);
  const chosen = useSelect(chosenClass);
  const [show, setShow] = useState(false);
  // Part of the size list's key. Each press on a class raises it, even on the class that is
  // already chosen, which replaces the list and makes it load afresh: "5 12 0" becomes "5 12 1"
  // for city 5 and class 12.
  const [presses, setPresses] = useState(0);
  // Sizes depend on the city alone, so the district and the street aren't in the key of the size
  // list. A move within one city doesn't replace the list by itself.
  const { cityRegionCode } = region;
  // The right column depends first on the chosen class: where there is one, its sizes show
  // whatever the state of the class request. Without one, a failed request offers a retry and a
  // finished one says that nothing is collected here. During loading the column stays blank, so
  // that this message doesn't appear too early.
  return (
    <View style={s.flex1}>
      <PageContainer title={t('selectGoodsSpecification')} style={s.bgColorWhite}>
        <KivTouchableOpacity isNeedTimeOut={false} style={s.region} onPress={() => setShow(true)}>
          <Picture source={MapPin} size={16} color={text} />
          <Text numberOfLines={1} style={s.regionWord}>
            {regionText(region) || t('pleaseSelect')}
          </Text>
          <Picture source={triangleDownIcon} size={10} color={text2} />
        </KivTouchableOpacity>
        <View style={s.columns}>
          <ScrollView role="radiogroup" aria-label={t('selectGoodsSpecification')} style={s.classes}>
            {classInfo.map(({ code, name }) => {
              // With no class chosen the right side is undefined, and no class with a code is
              // marked.
              const isOn = code === chosen?.code;
              return (
                <KivTouchableOpacity
                  key={code}
                  role="radio"
                  aria-checked={isOn}
                  isNeedTimeOut={false}
                  style={[s.class, isOn && s.classOn]}
                  onPress={() => {
                    dispatch({ type: 'oldToNew/setChosenClassCode', chosenClassCode: code });
                    setPresses(presses + 1);
                  }}
                >
                  <Text numberOfLines={2} style={[s.className, isOn && s.classNameOn]}>
                    {name}
                  </Text>
                </KivTouchableOpacity>
              );
            })}
          </ScrollView>
          <View style={s.sizes}>
            {chosen ? (
              <SizeList
                key={`${cityRegionCode} ${chosen.code} ${presses}`}
                oldClass={chosen}
                regionCode={cityRegionCode}
              />
            ) : classLoading === ListLoadingStateEnum.error ? (
              <ErrorState onReload={loadClasses} />
            ) : (
              classLoading !== ListLoadingStateEnum.loading && <ListEmptyImage text={t('nothingCollectedHere')} />
            )}
          </View>
        </View>
      </PageContainer>
      <RegionPanel
        visible={show}
        region={toRegion(region)}
        onChange={(picked) => {
          // Has to come before the classes are requested, as the request takes no region of its
          // own and would otherwise start with the previous one in the store.
          dispatch({ type: 'oldToNew/setPickedRegion', pickedRegion: fromRegion(picked) });
          loadClasses();
        }}
        onClose={() => setShow(false)}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  region: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  regionWord: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: c.text },
  columns: { flex: 1, flexDirection: 'row' },
  classes: { flexGrow: 2, flexShrink: 2, flexBasis: 0, backgroundColor: c.field },
  class: { minHeight: 52, paddingHorizontal: 12, paddingVertical: 8, justifyContent: 'center' },
  classOn: { backgroundColor: c.tint },
  className: { fontSize: 14, lineHeight: 20, color: c.text },
  classNameOn: { fontWeight: '500', color: c.deep },
  sizes: { flexGrow: 5, flexShrink: 5, flexBasis: 0 },
}));
