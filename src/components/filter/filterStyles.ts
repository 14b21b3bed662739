import { optionStyles } from '#/components/form/optionStyles';
import { makeStyles } from '#/components/styles';

/** The look that all filters of lists share. */
export const useFilterStyles = makeStyles((c) => ({
  panel: { flex: 1, backgroundColor: c.card },
  content: { paddingHorizontal: 16, paddingVertical: 8 },
  section: { paddingVertical: 12, gap: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  hint: { fontSize: 12, lineHeight: 18, color: c.actionText },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 14 },
  ...optionStyles(c),
  option: { ...optionStyles(c).option, width: 96 },
  long: { width: 'auto', minWidth: 96, maxWidth: '100%' },
  offWord: { color: c.off },
  field: { height: 44, paddingHorizontal: 12, borderRadius: 4, backgroundColor: c.field },
  input: { minWidth: 0, fontSize: 16, color: c.text, outlineWidth: 0 },
  foot: { flexDirection: 'row', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
}));
