import CircleUserRound from 'lucide-react-native/icons/circle-user-round';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/common/KivDialog';
import { PageContainer } from '#/components/common/PageContainer';
import { Picture } from '#/components/common/Picture';
import { RecordRows } from '#/components/common/RecordRows';
import { makeStyles, useColors } from '#/components/common/styles';
import { emptyIcon6 } from '#/components/images/icons';
import { servedCustomer } from '#/features/session/common/customer';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { useSteady } from '#/shell/useSteady';
import type { Equity } from '../coupons/records';
import { EquityCard } from './EquityCard';
import { useBenefits } from './useBenefits';

/** What a customer may still use in the store. */
export default function VerifyEquityView() {
  const s = useStyles();
  const { onAction } = useColors();
  const { list, equityItem, toUse, use, close } = useBenefits();
  const renderEquity = useSteady((equity: Equity) => <EquityCard equity={equity} onUse={() => toUse(equity)} />);
  return (
    <PageContainer
      title={t('equityUsage')}
      titleStyle={{ color: onAction }}
      navigationBarStyle={s.bar}
      style={s.bgColorGray}
    >
      <RecordRows
        list={list}
        header={<CustomerCard />}
        renderRecord={renderEquity}
        empty={{ type: emptyIcon6, text: t('noEquity') }}
        endText="availableEquitiesInCurrentStore"
      />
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
    </PageContainer>
  );
}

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

const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: c.ink },
  customer: {
    height: 56,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: c.card,
  },
  question: { flex: 1, gap: 8 },
}));
