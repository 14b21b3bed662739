/*
 * Draws the card with the favourites, five to a row, in one of four states: loading, failed, empty
 * or filled. The PowerInfo state decides between them, and the order of the checks matters. The
 * edit button and the large plus of an empty card both call editFavourites, while a press on a
 * menu goes to the parent's onPress.
 */
import Plus from 'lucide-react-native/icons/plus';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { GridView } from '#/components/list/GridView';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { EditButton } from '../EditButton';
import { MenuError, MenuPlaceholder } from '../MenuSection';
import { withIcon } from '../menuSections';
import { editFavourites } from './editFavourites';
import type { ModeProps } from './MenuGroups';

/**
 * The groups are left out because the card reads its menus from the store.
 */
interface Props extends Omit<ModeProps, 'sections'> {
  style?: StyleProp<ViewStyle>;
}

/** The staff member's own choice of menus, with the way to change it. */
export function Favourites({ style, onPress, onReload }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { usualPower, usualPowerLoaded, usualPowerKnown } = useSelect((state) => state.PowerInfo);
  // Only an empty list is replaced during a load; favourites that are already there stay on screen
  // until the outcome is in.
  if (usualPower.length === 0 && !usualPowerLoaded) return <MenuPlaceholder style={[s.card, s.twoRows, style]} />;
  // Once loading has ended without a known result, the error takes the place of the whole card,
  // even if older favourites are still in the store.
  if (!usualPowerKnown && usualPowerLoaded)
    return <MenuError title={t('frequent')} style={[s.card, s.twoRows, style]} onReload={onReload} />;
  // An empty card goes without the minimum height and shrinks to its head and the plus: 48 + 40 +
  // 24 = 112 instead of 220. The caller's style comes last and can override both.
  return (
    <View style={[s.card, usualPower.length > 0 && s.twoRows, style]}>
      <View style={s.head}>
        <Text role="heading" aria-level={2} style={s.title}>
          {t('frequent')}
        </Text>
        <EditButton onPress={editFavourites} />
      </View>
      {usualPower.length === 0 ? (
        <KivTouchableOpacity aria-label={t('addFrequent')} style={s.add} onPress={editFavourites}>
          <Picture source={Plus} size={20} color={colors.text2} />
        </KivTouchableOpacity>
      ) : (
        // A grid by itself would fill the card.
        <View>
          <GridView column={5} itemStyle={s.menu} data={usualPower.map(withIcon)} onPress={onPress} />
        </View>
      )}
    </View>
  );
}

/**
 * The placeholder, the error and the filled card share twoRows, so going from one to another
 * doesn't shift the groups below as long as the content fits into 220.
 */
const useStyles = makeStyles((c) => ({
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
