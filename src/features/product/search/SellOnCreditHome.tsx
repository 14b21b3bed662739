/*
 * Shows the two kinds of credit sale as cards and starts the one that is pressed. The cards come
 * from a table, and a press first writes the business type of its row to the store and then opens
 * the product search. The type travels through the store alone: no route parameter carries it.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Building2 from 'lucide-react-native/icons/building-2';
import UsersRound from 'lucide-react-native/icons/users-round';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { productSalesBusinessTypeEnum as sales } from '#/shell/enums';
import { dispatch } from '#/shell/store';

/**
 * The business type is also the key of its card, so no two rows may share one. Titles stay message
 * keys here and are translated at rendering, as this table is built once, when the module loads.
 */
const entries: ReadonlyArray<{ businessType: string; title: MessageKey; picture: PictureSource }> = [
  { businessType: sales.NORMAL_SELL_ON_CREDIT.key, title: 'normalCreditSale', picture: UsersRound },
  { businessType: sales.PUBLIC_SALES_SELL_ON_CREDIT.key, title: 'publicCreditSale', picture: Building2 },
];

/**
 * The type has to be set before the push, or the search could start with the type of an earlier
 * sale.
 */
function begin(businessType: string): void {
  dispatch({ type: 'Common/setBusinessType', businessType });
  Actions.push({ routeName: 'ProductListSearch' });
}

/** Sales on credit: to a person or to a company. */
export default function SellOnCreditHome() {
  const s = useStyles();
  const colors = useColors();
  return (
    <PageContainer title={t('creditSales')} needScroll style={{ backgroundColor: colors.page }}>
      <View style={s.entries}>
        {entries.map(({ businessType, title, picture }) => (
          <RowTouchable key={businessType} style={s.entry} onPress={() => begin(businessType)}>
            <View style={s.flex1}>
              <Text style={s.title}>{t(title)}</Text>
              <View style={s.mt8}>
                <Picture source={ArrowRight} size={20} color={colors.actionText} />
              </View>
            </View>
            <Picture source={picture} size={72} color={colors.outline} />
          </RowTouchable>
        ))}
      </View>
    </PageContainer>
  );
}

/**
 * Two cards fit side by side from a width of 676 on: 12 + 320 + 12 + 320 + 12. Below that, the
 * second one wraps.
 */
const useStyles = makeStyles((c) => ({
  entries: { padding: 12, gap: 12, flexDirection: 'row', flexWrap: 'wrap' },
  entry: {
    flexGrow: 1,
    flexBasis: 320,
    height: 120,
    paddingLeft: 16,
    paddingRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: c.card,
  },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
}));
