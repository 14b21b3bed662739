/*
 * Shows the benefits of the customer being served and lets staff use one unit after a
 * confirmation. `useBenefits` holds the list and the chosen benefit: pressing a card's button goes
 * to `toUse`, a set `equityItem` opens the dialog, and confirming calls `use`. The page draws on a
 * colored ground, so the theme is switched to dark for words lying on it and back again for the
 * cards.
 */
import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import { useCallback } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { emptyIcon6 } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { RecordRows } from '#/components/list/RecordRows';
import { PageContainer } from '#/components/page/PageContainer';
import { WarmGround } from '#/components/page/WarmGround';
import { makeStyles, useColors } from '#/components/styles';
import { servedCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { ThemeContext, useColorTheme } from '#/kit/theme';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import type { Equity } from '../coupons/couponRecords';
import { EquityCard } from './EquityCard';
import { useBenefits } from './useBenefits';

/** What a customer may still use in the store. */
export default function VerifyEquityView() {
  const s = useStyles();
  const { onAction } = useColors();
  // Read above the dark context, so this is the page's own theme, which the cards and the header
  // get back.
  const theme = useColorTheme();
  // `equityItem` is both the benefit in question and the sign that the dialog is open; `close`
  // empties it.
  const { list, equityItem, toUse, use, close } = useBenefits();
  // An empty list can be complete too. It shows its empty picture, so the closing words need at
  // least one record.
  const isWhole = list.records.length > 0 && list.loadingState === ListLoadingStateEnum.complete;
  // Memoized to stay the same between renders. It changes with the theme, as the cards would
  // otherwise keep the former colors.
  const renderEquity = useCallback(
    (equity: Equity) => (
      <ThemeContext value={theme}>
        <EquityCard equity={equity} onUse={() => toUse(equity)} />
      </ThemeContext>
    ),
    [theme, toUse],
  );
  // The ground comes first so that the page lies over it. The dialog stands outside the dark
  // context and keeps the page's own theme.
  return (
    <View style={s.flex1}>
      <WarmGround />
      <PageContainer title={t('equityUsage')} titleStyle={{ color: onAction }} navigationBarStyle={s.bar}>
        {/* Words right on the ground are light in both themes. */}
        <ThemeContext value="dark">
          <RecordRows
            list={list}
            header={
              <ThemeContext value={theme}>
                <CustomerCard />
              </ThemeContext>
            }
            renderRecord={renderEquity}
            empty={{ type: emptyIcon6, text: t('noEquity') }}
            footer={
              isWhole ? (
                <Text style={[s.fontSubtitle12, s.end, { color: onAction }]}>
                  {t('availableEquitiesInCurrentStore')}
                </Text>
              ) : undefined
            }
          />
        </ThemeContext>
      </PageContainer>
      <KivDialog
        show={Boolean(equityItem)}
        showCloseIcon
        overlayClickable
        titleText={t('tips')}
        contentElement={
          <View style={s.question}>
            <Text style={[s.fontTitle16, s.fontBold, s.textCenter]}>{equityItem?.thirdPartyCouponName}</Text>
            <Text style={[s.fontSubtitle14, s.textCenter]}>{t('exchangeNonReversibleConfirmOnce')}</Text>
          </View>
        }
        confirmText={t('confirmation')}
        onClose={close}
        onConfirm={() => void use()}
      />
    </View>
  );
}

/**
 * Takes its colors where it is rendered, inside the theme that the header restores.
 */
function CustomerCard() {
  const s = useStyles();
  const { text2 } = useColors();
  const { mobile } = useSelect(servedCustomer);
  return (
    <View style={s.customer}>
      <Picture source={CircleUserRound} size={24} color={text2} />
      <Text style={[s.fontTitle18, s.fontBold]}>{mobile}</Text>
    </View>
  );
}

/**
 * The bar is transparent and has no border, so the ground shows through behind the title.
 */
const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  customer: {
    height: 56,
    marginTop: 12,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  end: { lineHeight: 48, textAlign: 'center' },
  question: { flex: 1, gap: 8 },
}));
