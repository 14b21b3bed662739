import { Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { FilterButton } from '../filter/FilterButton';
import { makeStyles } from '../styles';
import { useColumns } from '../useColumns';

interface Props<T> {
  tabs: ReadonlyArray<{ name: string; value: T }>;
  chosen: T;
  /** Also told of a press on the chosen one. */
  onChoose: (value: T) => void;
  isFiltered?: boolean;
  /** Without it the list has no filter. */
  onShowFilter?: () => void;
  /** So many cards stand side by side below; by default as many as there is room for. */
  columns?: number;
}

/** The states that a list of records can be narrowed to, and its filter. */
export function ListTabs<T extends string | number | null>(props: Props<T>) {
  const { tabs, chosen, onChoose, isFiltered = false, onShowFilter } = props;
  const s = useStyles();
  const room = useColumns();
  return (
    <View style={[s.bar, (props.columns ?? room) > 1 && s.ph12]}>
      <View role="tablist" style={s.tabs}>
        {tabs.map(({ name, value }) => {
          const isOn = value === chosen;
          return (
            <KivTouchableOpacity
              key={value}
              role="tab"
              aria-selected={isOn}
              isNeedTimeOut={false}
              style={s.tab}
              onPress={() => onChoose(value)}
            >
              <Text numberOfLines={1} style={isOn ? s.wordOn : s.word}>
                {name}
              </Text>
              {isOn && <View style={s.underline} />}
            </KivTouchableOpacity>
          );
        })}
      </View>
      {onShowFilter && (
        <FilterButton isFiltered={isFiltered} text={t(isFiltered ? 'filtered' : 'filter')} onPress={onShowFilter} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { height: 46.8, flexDirection: 'row', justifyContent: 'space-between', backgroundColor: c.card },
  tabs: { flexDirection: 'row', flexShrink: 1 },
  tab: { minWidth: 48, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  word: { fontSize: 16, lineHeight: 24, color: c.text2 },
  wordOn: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  underline: { position: 'absolute', bottom: 0, width: 24, height: 4, borderRadius: 2, backgroundColor: c.mark },
}));
