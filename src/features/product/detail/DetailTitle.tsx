/*
 * Draws the sku id as the page's first-level heading, in one line that copies it when pressed. The
 * bare id is copied, while the `itemCode` label is only shown.
 */
import Copy from 'lucide-react-native/icons/copy';
import { Text } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';
import { t } from '#/i18n/i18n';
import { setCopySkuIdClick } from '#/shell/tracks/products';
import { EXTENDING_FIELD_ENUM } from '#/shell/utils';
import { trackedProduct } from './trackedProduct';

/** The product's code, which a press copies. */
export function DetailTitle({ skuId }: { skuId: string }) {
  const s = useStyles();
  const colors = useColors();
  // The tracked fields are gathered when this is called, not at each draw, and `extendingField`
  // comes last so that it wins over a spread field of that name.
  const track = () => setCopySkuIdClick({ ...trackedProduct(skuId), extendingField: EXTENDING_FIELD_ENUM.DETAIL });
  return (
    <CopyContainer copyText={skuId} showCopyTip={false} timeOut={500} style={s.line} copyCallback={track}>
      <Text role="heading" aria-level={1} numberOfLines={1} style={s.title}>
        {t('itemCode') + skuId}
      </Text>
      <Picture source={Copy} size={16} color={colors.text2} />
    </CopyContainer>
  );
}

/**
 * Only the title shrinks, so a long id is cut and the icon keeps its size.
 */
const useStyles = makeStyles((c) => ({
  line: { gap: 8, maxWidth: '100%' },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
}));
