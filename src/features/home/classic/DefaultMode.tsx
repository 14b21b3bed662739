import Plus from 'lucide-react-native/icons/plus';
import SquarePen from 'lucide-react-native/icons/square-pen';
import { Text, View } from 'react-native';
import { GridView } from '#/components/common/GridView';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles, type Style, useColors } from '#/components/common/styles';
import { menuIconOf } from '#/features/permissions/menuIcons';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { MenuError, MenuPlaceholder } from '../MenuSection';
import { editFavourites } from './editFavourites';
import { HomeBanner } from './HomeBanner';
import { MenuGroups, type ModeProps } from './MenuGroups';

/** Everything at a glance: five menus to a row. */
export function DefaultMode({ sections, onPress, onReload }: ModeProps) {
  const s = useStyles();
  const grid = { column: 5, itemStyle: s.menu };
  return (
    <>
      <HomeBanner style={s.banner} />
      <Favourites grid={grid} onPress={onPress} onReload={onReload} />
      <MenuGroups sections={sections} grid={grid} onPress={onPress} />
    </>
  );
}

interface FavouritesProps extends Omit<ModeProps, 'sections'> {
  grid: { column: number; itemStyle: Style };
}

function Favourites({ grid, onPress, onReload }: FavouritesProps) {
  const s = useStyles();
  const colors = useColors();
  const { usualPower, usualPowerLoaded, usualPowerKnown } = useSelect((state) => state.PowerInfo);
  if (usualPower.length === 0 && !usualPowerLoaded) return <MenuPlaceholder style={[s.card, s.twoRows]} />;
  if (!usualPowerKnown && usualPowerLoaded)
    return <MenuError title={t('frequent')} style={[s.card, s.twoRows]} onReload={onReload} />;
  return (
    <View style={[s.card, usualPower.length > 0 && s.twoRows]}>
      <View style={s.head}>
        <Text role="heading" aria-level={2} style={s.title}>
          {t('frequent')}
        </Text>
        <KivTouchableOpacity
          hitSlop={{ top: 12, bottom: 12, left: 12, right: 12 }}
          style={s.edit}
          onPress={editFavourites}
        >
          <Picture source={SquarePen} size={14} color={colors.actionText} />
          <Text style={[s.fontRed14, s.fontMedium]}>{t('edit')}</Text>
        </KivTouchableOpacity>
      </View>
      {usualPower.length === 0 ? (
        <KivTouchableOpacity aria-label={t('addFrequent')} style={s.add} onPress={editFavourites}>
          <Picture source={Plus} size={20} color={colors.text2} />
        </KivTouchableOpacity>
      ) : (
        // A grid by itself would fill the card.
        <View>
          <GridView
            {...grid}
            data={usualPower.map((menu) => ({ ...menu, icon: menuIconOf(menu) }))}
            onPress={onPress}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  banner: { marginTop: 8 },
  menu: { paddingVertical: 8 },
  card: { borderRadius: 12, backgroundColor: c.card },
  // Most have as many: what stands below doesn't move when they are there.
  twoRows: { minHeight: 220, paddingBottom: 8 },
  head: {
    height: 48,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  edit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  add: {
    height: 40,
    marginHorizontal: 12,
    marginBottom: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: c.field,
  },
}));
