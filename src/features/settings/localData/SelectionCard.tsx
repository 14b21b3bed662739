/*
 * Lists the kinds of content on offer as checkboxes, with one box for all of them and the button
 * that downloads or clears the selection. It keeps no selection of its own: ticks are read from
 * `data`, and each press goes back through `pressItemSelect`, `selectAll` or `pressButton`. Both
 * tabs share the card, and only the button's text depends on the tab.
 */
import Minus from 'lucide-react-native/icons/minus';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useDebounced } from '#/shell/debounce';
import type { useLocalData } from './useLocalData';

/** The kinds of content there are, to download or to clear. */
export function SelectionCard({ data }: { data: ReturnType<typeof useLocalData> }) {
  const s = useStyles();
  const { currentTab, currentSelected, groups, offered, hasAll } = data;
  // This is a hook, so it has to stay above the early return. React needs the same hooks in the
  // same order on each render, also when `offered` goes from empty to filled.
  const press = useDebounced(data.pressButton, 1000);
  // With nothing on offer the whole card goes, so the box for all never stands above an empty
  // list.
  if (!offered.length) return null;
  // Together with `hasAll` this gives the box for all its three states. With 2 of 5 kinds
  // selected, `hasSome` is true and `hasAll` false, so it reports 'mixed' and shows `HalfMark`.
  // With none selected it reports false, and with all of them true. A press in the mixed state
  // selects everything.
  const hasSome = currentSelected.length > 0;
  return (
    <View style={s.card}>
      <Text role="heading" style={[s.fontTitle20, s.fontMedium, s.mb8]}>
        {t('cacheDataSelection')}
      </Text>
      {offered.map(({ id, name }) => {
        // The handler receives the state that is wanted, not a request to toggle, hence the
        // negation below. A kind without a group in `groups` shows 0MB.
        const isSelected = currentSelected.includes(id);
        return (
          <KivTouchableOpacity
            key={id}
            role="checkbox"
            aria-checked={isSelected}
            isNeedTimeOut={false}
            style={s.row}
            onPress={() => data.pressItemSelect(!isSelected, id)}
          >
            <CheckMark isTicked={isSelected} />
            <Text style={[s.fontTitle18, s.flex1]}>{name}</Text>
            <Text style={s.fontSubtitle18}>{`${groups[id]?.totalSize || 0}MB`}</Text>
          </KivTouchableOpacity>
        );
      })}
      <View style={s.foot}>
        <KivTouchableOpacity
          role="checkbox"
          aria-checked={hasAll || (hasSome && 'mixed')}
          isNeedTimeOut={false}
          style={s.all}
          onPress={() => data.selectAll(!hasAll)}
        >
          {hasSome && !hasAll ? <HalfMark /> : <CheckMark isTicked={hasAll} />}
          <Text style={s.fontTitle18}>{t('selectedAll')}</Text>
        </KivTouchableOpacity>
        <KivTouchableOpacity
          role="button"
          aria-disabled={!hasSome}
          isNeedTimeOut={false}
          style={[s.button, hasSome && s.bgColorRed]}
          onPress={press}
        >
          <Text style={[s.fontSubtitle18, s.fontMedium, hasSome && s.fontWhite18]}>
            {t(currentTab === 'manualCache' ? 'manualCache' : 'clearAll')}
          </Text>
        </KivTouchableOpacity>
      </View>
    </View>
  );
}

/**
 * Stands in for `CheckMark` in the mixed state, since that one is only told ticked or not.
 */
function HalfMark() {
  const s = useStyles();
  const { onAction } = useColors();
  return (
    <View style={s.half}>
      <Picture source={Minus} size={14} color={onAction} />
    </View>
  );
}

/**
 * `button` starts out in the grey of the lines. The red is added after it in the style array once
 * something is selected, and the later entry wins.
 */
const useStyles = makeStyles((c) => ({
  card: { paddingHorizontal: 24, paddingTop: 24, borderRadius: 12, backgroundColor: c.card },
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 16 },
  foot: {
    height: 88,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderTopColor: c.line,
  },
  all: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 16 },
  half: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: c.action,
  },
  button: {
    minWidth: 160,
    height: 48,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.line,
  },
}));
