import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { checkedIcon, closeIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, px2dp } from '../styles';
import { choiceOf, type Level, levelsOf } from './areaLevels';
import type { Area, ChosenArea } from './areaRecords';

type Id = string | number;
type Receive = (areas: readonly Area[]) => void;

interface Looks {
  vHeightStyle?: StyleProp<ViewStyle>;
  areaStyle?: StyleProp<ViewStyle>;
  /** Tabs of the chosen levels; the last tab and its words. */
  tabTextStyle?: StyleProp<TextStyle>;
  propsTabStyleActive?: StyleProp<ViewStyle>;
  selectTextStyle?: StyleProp<TextStyle>;
  addressItemStyle?: StyleProp<TextStyle>;
  addressItemSelectStyle?: StyleProp<TextStyle>;
}

export interface KivAreaSelectProps extends Looks {
  /** The provinces. */
  availableRegions?: readonly Area[];
  /** How many levels are wanted, 1 to 4. */
  cols?: number;
  /** Ids of an earlier choice, province first; "0" where there was none. */
  savedRegionArr?: readonly (Id | undefined)[];
  /** The lists below the provinces come one by one, through the functions; else each area brings its own. */
  async?: boolean;
  /** The lists of the earlier choice. */
  city?: readonly Area[];
  counties?: readonly Area[];
  towns?: readonly Area[];
  getCity?: (provinceId: Id, receive: Receive) => void;
  getCounties?: (provinceId: Id, cityId: Id, receive: Receive) => void;
  getTowns?: (provinceId: Id, cityId: Id, countyId: Id, receive: Receive) => void;
  /** The whole choice, one entry for each of `cols` levels. The caller closes the panel. */
  onChange?: (choice: readonly ChosenArea[]) => void;
  onClose?: () => void;
  /** Reads the earlier choice again when this becomes true. */
  isNeedInit?: boolean;
  /** It was read: `isNeedInit` may go back to false. */
  changeInit?: () => void;
  popupTitleName?: string;
  popupTextStyle?: StyleProp<TextStyle>;
}

function useLevels(props: KivAreaSelectProps) {
  const { availableRegions: provinces = [], cols = 4, async: isAsync, isNeedInit = false } = props;
  const read = (): Level[] => {
    const { savedRegionArr = [], city = [], counties = [], towns = [] } = props;
    return isAsync && cols > 1 ? levelsOf([provinces, city, counties, towns], savedRegionArr, cols) : [];
  };
  const [levels, setLevels] = useState(read);
  const [wasNeeded, setWasNeeded] = useState(isNeedInit);
  const [builds, setBuilds] = useState(1);
  if (wasNeeded !== isNeedInit) {
    setWasNeeded(isNeedInit);
    if (isNeedInit) {
      setLevels(read());
      setBuilds(builds + 1);
    }
  }

  /** Of the newest press: a list that arrives for an older one is not wanted any more, nor one after the panel closed. */
  const newest = useRef<Area>(undefined);
  const tellBuilt = useEffectEvent((_: number) => props.changeInit?.());
  useEffect(() => {
    tellBuilt(builds);
    return () => {
      newest.current = undefined;
    };
  }, [builds]);

  function choose(area: Area): void {
    newest.current = area;
    const above = levels.slice(0, current);
    const chosen = [...above, { areas: areasAt(current), chosen: area }];
    const open: Receive = (areas) => {
      if (newest.current !== area) return;
      newest.current = undefined;
      if (areas.length) setLevels([...chosen, { areas }]);
      else props.onChange?.(choiceOf(chosen, cols));
    };
    if (chosen.length >= cols || !isAsync) {
      open((chosen.length < cols && area.children) || []);
      return;
    }
    setLevels(chosen);
    const [province = '', city = '', county = ''] = chosen.map((level) => level.chosen?.areaId);
    if (current === 0) props.getCity?.(province, open);
    else if (current === 1) props.getCounties?.(province, city, open);
    else props.getTowns?.(province, city, county, open);
  }
  function reopen(index: number): void {
    newest.current = undefined;
    setLevels(levels.slice(0, index + 1));
  }

  const current = Math.max(levels.length - 1, 0);
  // The provinces may arrive after the panel has opened.
  const areasAt = (index: number) => (index === 0 ? provinces : (levels[index]?.areas ?? []));
  return { levels, current, areas: areasAt(current), choose, reopen };
}

/** Choice of an area, level by level from the province down. It stands in a panel at the foot of the page. */
export function KivAreaSelect(props: KivAreaSelectProps) {
  const { popupTitleName = t('area'), onClose } = props;
  const { height, bottomBarHeight } = useSelect((state) => state.commonModelStyles);
  const s = useStyles();
  const { levels, current, areas, choose, reopen } = useLevels(props);
  const chosen = levels[current]?.chosen;
  return (
    <View style={[s.panel, { height: height / 2 + px2dp(20), paddingBottom: bottomBarHeight }, props.vHeightStyle]}>
      <View style={[s.title, props.areaStyle]}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold, props.popupTextStyle]}>
          {popupTitleName}
        </Text>
      </View>
      <View style={s.tabs}>
        {levels.slice(0, current).map((level, index) => (
          <VexaTouchable key={level.chosen?.areaId} hitSlop={8} style={s.tab} onPress={() => reopen(index)}>
            <Text numberOfLines={1} style={[s.tabWord, props.tabTextStyle]}>
              {level.chosen?.name}
            </Text>
          </VexaTouchable>
        ))}
        <View style={[s.prompt, props.propsTabStyleActive]}>
          <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold, props.selectTextStyle]}>
            {t('pleaseSelect')}
          </Text>
        </View>
      </View>
      {/* A new list begins at its top. */}
      <ScrollView key={`${current} ${areas[0]?.areaId}`} role="radiogroup" aria-label={popupTitleName} style={s.list}>
        {areas.map((area) => {
          const isChosen = area.areaId === chosen?.areaId;
          const looks = isChosen
            ? [s.chosen, props.addressItemSelectStyle]
            : [s.fontSubtitle14, props.addressItemStyle];
          return (
            <VexaTouchable
              key={area.areaId}
              role="radio"
              aria-checked={isChosen}
              style={s.area}
              onPress={() => choose(area)}
            >
              <Text numberOfLines={1} style={[s.name, looks]}>
                {area.name}
              </Text>
              {isChosen && <Picture source={checkedIcon} size={16} />}
            </VexaTouchable>
          );
        })}
      </ScrollView>
      <VexaTouchable aria-label={t('close')} hitSlop={14} style={s.close} onPress={() => onClose?.()}>
        <Picture source={closeIcon} size={16} />
      </VexaTouchable>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  panel: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 16,
    backgroundColor: c.card,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  title: { height: 45, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  tabs: { flexDirection: 'row', marginTop: 8, borderBottomWidth: 1, borderBottomColor: c.line },
  tab: { flexShrink: 1, marginRight: 16, paddingVertical: 8 },
  tabWord: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  prompt: { paddingVertical: 8, borderBottomWidth: 1.5, borderBottomColor: c.mark },
  list: { flex: 1, marginTop: 8 },
  area: { minHeight: 50, flexDirection: 'row', alignItems: 'center', backgroundColor: c.card },
  name: { flex: 1 },
  chosen: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  close: { position: 'absolute', top: 15, right: 10 },
}));
