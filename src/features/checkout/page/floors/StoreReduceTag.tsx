/*
 * Marks goods with a small store discount tag, for the tenant that isTovrinTenant accepts.
 */
import { Text } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';

/** The store's own discount counts for these goods. */
export function StoreReduceTag({ supportReduce }: { supportReduce?: unknown }) {
  const s = useStyles();
  // The comparison is strict, and the prop may hold anything: the text '1' or true shows no tag.
  return isTovrinTenant() && supportReduce === 1 ? <Text style={s.tag}>{t('storeDiscount')}</Text> : null;
}

const useStyles = makeStyles((c) => ({
  tag: {
    height: 18,
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 18,
    borderRadius: 2,
    color: c.deep,
    backgroundColor: c.tint,
  },
}));
