import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { ExpandableText } from '#/components/text/ExpandableText';
import { Price } from '#/components/text/Price';
import { RedTag } from '#/features/cart/page/RedTag';
import { t } from '#/i18n/i18n';
import { times } from '#/shell/utils/amounts';

interface Props {
  code?: string | null;
  name?: string;
  picture?: string | null;
  /** What it belongs to. */
  tag?: string;
  /** As it is shown; without it nobody has worked out a price yet. */
  price?: string;
  num?: number;
  isService?: boolean;
  /** What comes with it. */
  children?: ReactNode;
}

/** Goods or a service for the customer's home, known by their code. */
export function ServiceCard({ code, name = '', picture, tag, price, num, isService = true, children }: Props) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <View style={s.line}>
        <GoodsPicture uri={picture || undefined} isService={isService} />
        <View style={s.words}>
          <View style={s.head}>
            <Text numberOfLines={1} style={s.code}>
              {t('itemCode') + (code ?? '--')}
            </Text>
            {tag && <RedTag text={tag} />}
          </View>
          <ExpandableText content={name} style={s.name} />
          <View style={s.foot}>
            {price ? <Price amount={price} /> : <Text style={s.fontSubtitle14}>{t('noPriceYet')}</Text>}
            <Text style={s.fontSubtitle14}>{times(num)}</Text>
          </View>
        </View>
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 8, backgroundColor: c.card },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  code: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: c.text2 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, minHeight: 28 },
}));
