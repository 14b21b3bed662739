import { makeStyles } from '#/components/styles';
import { isChinese } from '#/i18n/i18n';

const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, padding: 12, backgroundColor: c.card },
  band: { height: 124, alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  picture: { width: 108, height: 108, backgroundColor: c.field },
  title: { height: 44, marginTop: 12, fontSize: 16, lineHeight: 22, color: c.text },
  lowerBand: { height: 102 },
  lowerPicture: { width: 88, height: 88 },
  longTitle: { height: 66 },
  price: { height: 44, marginTop: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));

/** What it is stands behind the brand: other languages need more lines to get there. */
export const titleLines = (): number => (isChinese() ? 2 : 3);

/** All cards of a tab are equally high, and so are their placeholders: nothing moves when the products arrive. */
export function useCardStyles() {
  const s = useStyles();
  const isLong = !isChinese();
  return {
    card: s.card,
    band: [s.band, isLong && s.lowerBand],
    picture: [s.picture, isLong && s.lowerPicture],
    title: [s.title, isLong && s.longTitle],
    price: s.price,
  };
}
