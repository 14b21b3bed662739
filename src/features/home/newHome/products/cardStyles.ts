import { makeStyles } from '#/components/styles';

/** All cards of a tab are equally high, and so are their placeholders: nothing moves when the products arrive. */
export const useCardStyles = makeStyles((c) => ({
  card: { borderRadius: 8, padding: 12, backgroundColor: c.card },
  band: { height: 124, alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
  picture: { width: 108, height: 108, backgroundColor: c.field },
  title: { height: 44, marginTop: 12, fontSize: 16, lineHeight: 22, color: c.text },
  price: { height: 44, marginTop: 4, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
