/*
 * Shows the goods and services of a contract that are still to be ordered, goods first, in one
 * card. Both kinds go through `Line`, which turns a record into a `ServiceCard` and works out its
 * price with `priceOf`. Without any lines, a sentence takes the place of the whole card, heading
 * included.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { numberFixTwo } from '#/shell/utils/amounts';
import { ServiceCard } from '../../parts/ServiceCard';
import { priceOf } from '../changedLines';
import type { ContractDetail, ContractSku } from '../contractRecords';

interface Props {
  contract: ContractDetail;
  /**
   * Hides the way to `ModifyProduct` and changes the sentence for an empty contract; lines that
   * are still there show all the same.
   */
  isCancelled: boolean;
}

/** What nobody has ordered from a contract yet. */
export function OpenLines({ contract, isCancelled }: Props) {
  const s = useStyles();
  // A missing list becomes an empty one here, so the length checks and both `map` calls below need
  // no guard.
  const goods = contract.pendingOrderSkuList ?? [];
  const services = contract.pendingOrderServiceSkuList ?? [];
  if (!goods.length && !services.length)
    return (
      <View style={s.card}>
        <Text style={s.none}>{t(isCancelled ? 'contractNothingOpen' : 'contractAllOrdered')}</Text>
      </View>
    );
  // The position in the list serves as key in both lists. Goods 0 and services 0 don't collide,
  // since React compares keys only within one array of children.
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Text role="heading" style={s.title}>
          {t('contractOpenLines')}
        </Text>
        {!isCancelled && (
          <KivTouchableOpacity
            role="button"
            hitSlop={12}
            timeOut={500}
            onPress={() => Actions.push({ routeName: 'ModifyProduct', props: { contract } })}
          >
            <Text style={s.fontRed14}>{t('modifyProduct')}</Text>
          </KivTouchableOpacity>
        )}
      </View>
      {goods.map((line, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same goods can stand on two lines
        <Line key={at} {...line} />
      ))}
      {services.map((line, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: so can services
        <Line key={at} {...line} isService />
      ))}
    </View>
  );
}

/**
 * `isService` is taken out first, so `line` holds just the record that `priceOf` gets. Goods leave
 * it out and so carry no tag.
 */
function Line({ isService = false, ...line }: ContractSku & { isService?: boolean }) {
  return (
    <ServiceCard
      code={line.skuCode}
      name={line.skuName}
      picture={line.mainImage}
      tag={isService ? t('serviceProductTag') : undefined}
      price={numberFixTwo(priceOf(line))}
      num={line.quantity}
      isService={isService}
    />
  );
}

const useStyles = makeStyles((c) => ({
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: 12 },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  none: { padding: 24, textAlign: 'center', fontSize: 14, lineHeight: 20, color: c.text2 },
}));
