/*
 * Draws a strip of product categories that scrolls sideways, and a placeholder to stand in for it.
 * The parent owns the active category; a press only hands the category back through
 * onCategoryClick. Both components use the same bar and circle styles and the same language test
 * for the height, so what lies below stays in place when one follows the other.
 */
import { ScrollView, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { MenuName } from '#/components/list/GridView';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { i18n } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { Category } from './productService';

interface Props {
  categories?: readonly Category[];
  activeCategoryId: string;
  onCategoryClick: (category: Category) => void;
}

/** Only Chinese names are sure to need one line. */
const hasLongNames = () => !i18n.language.startsWith('zh');

export function CategoryBar({ categories, activeCategoryId, onCategoryClick }: Props) {
  const s = useStyles();
  // Missing and empty lists draw nothing, so the parent can render the bar beside the placeholder
  // without leaving a gap.
  if (!categories?.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.strip}>
      <View style={[s.bar, hasLongNames() && s.high]}>
        {categories.map((category) => {
          // The search for a space below needs a string, even for a category without a name.
          const name = category.categoryName ?? '';
          const isActive = category.categoryId === activeCategoryId;
          return (
            <KivTouchableOpacity
              key={category.categoryId}
              aria-pressed={isActive}
              activeOpacity={0.7}
              timeOut={200}
              style={s.category}
              onPress={() => onCategoryClick(category)}
            >
              <View style={s.circle}>
                <VexaImage source={{ uri: category.categoryIcon }} style={s.picture} />
              </View>
              <MenuName name={name} style={[s.name, name.includes(' ') && s.apart, isActive && s.active]} />
            </KivTouchableOpacity>
          );
        })}
      </View>
    </ScrollView>
  );
}

/** Keeps the bar's room while the first categories are on their way. */
export function CategoryPlaceholder() {
  // Five places of 72 are 360 wide and don't scroll; the hidden overflow cuts off what a narrower
  // screen can't hold.
  const s = useStyles();
  return (
    <View style={[s.bar, hasLongNames() && s.high, s.strip, s.waiting]}>
      {[0, 1, 2, 3, 4].map((place) => (
        <View key={place} style={s.category}>
          <PlaceholderBlock style={s.circle} />
          <PlaceholderBlock style={s.waitingName} />
        </View>
      ))}
    </View>
  );
}

/**
 * The strip's margin undoes the room beside a circle: (72 - 48) / 2 = 12. After 8 of padding, the
 * circle's 48 and the gap of 4, a bar of 82 leaves 22 for the name, and the high one of 100 leaves
 * 40.
 */
const useStyles = makeStyles((c) => ({
  // The circles, not the room around them, stand in line with the cards.
  strip: { marginHorizontal: -12 },
  bar: { height: 82, paddingVertical: 4, flexDirection: 'row' },
  high: { height: 100 },
  waiting: { overflow: 'hidden' },
  category: { width: 72, alignItems: 'center', gap: 4 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.card,
  },
  picture: { width: 32, height: 32, backgroundColor: c.card },
  name: { fontWeight: '400' },
  // Two names of several words would read as one.
  apart: { paddingHorizontal: 4 },
  active: { fontWeight: '600', color: c.deep },
  waitingName: { width: 40, height: 12, marginTop: 3 },
}));
