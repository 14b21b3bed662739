/*
 * Lets staff lower the quantities of what is still open in a contract and submits the difference.
 * The contract's lines are copied into state once, each with the units that are to stay in left;
 * the steppers write left, and the total and the submit button follow from it. Submitting asks for
 * confirmation, then hands all lines to reduceContract, and the page closes only when that reports
 * success.
 */
import Info from 'lucide-react-native/icons/info';
import { useState } from 'react';
import { Keyboard, ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { Quantity } from '#/components/form/Quantity';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { useClosePage } from '#/shell/closePage';
import { useSteady } from '#/shell/useSteady';
import { numberFixTwo, numberFixTwoWithZero } from '#/shell/utils/amounts';
import { PRODUCT_TYPE_CODE_ENUM } from '../enums';
import { ServiceCard } from '../parts/ServiceCard';
import { reduceContract } from './changeContract';
import { type ChangedLine, linesOf, priceOf, reductionsOf, sumOf } from './changedLines';
import type { ContractDetail } from './contractRecords';

/** Takes goods and services off a contract before anybody orders them. */
export default function ModifyProductView({ contract }: { contract: ContractDetail }) {
  const s = useStyles();
  const { attentionText } = useColors();
  const closePage = useClosePage();
  // Read from the contract on the first render only, so a contract that is reloaded meanwhile
  // neither resets what staff have set nor changes the quantities it is compared with.
  const [lines, setLines] = useState(() => linesOf(contract));

  // The dialog holds on to the submit it was given, while leaving a field, as ask makes it happen,
  // can still change the lines after that. So submit has to work with the latest lines, not with
  // those of the render in which the dialog was opened.
  const submit = useSteady(async () => {
    KivDialog.hide();
    // The user has been told of a failure by then. The page stays open with the lines as they were
    // set, so that they can be submitted again.
    if (!(await reduceContract(contract.code, lines))) return;
    toast(t('updateSuccess'), 2000);
    closePage();
  });
  function ask(): void {
    // A quantity that is being typed counts once its field is left.
    Keyboard.dismiss();
    KivDialog.showCommon({
      title: t('confirmSubmitModifyTitle'),
      content: t('confirmSubmitModifyContent'),
      cancel: t('cancel'),
      confirm: t('confirmation'),
      onConfirm: () => void submit(),
    });
  }
  // Starts from the latest lines, so two fields that report before the next render don't undo each
  // other. The place tells the lines apart because a skuCode may occur twice.
  const leave = (at: number, left: number) =>
    setLines((now) => now.map((line, place) => (place === at ? { ...line, left } : line)));

  // The total counts what stays, not what goes: of 3 units at 0.2, left at 1 adds 0.2. The button
  // is disabled until at least one line is below its agreed quantity.
  return (
    <PageContainer title={t('modifyProduct')} hasBottomTabBar style={s.bgColorGray}>
      <View style={s.notice}>
        <Picture source={Info} size={16} color={attentionText} />
        <Text style={s.tip}>{t('govSubsidySeparateOrderTip')}</Text>
      </View>
      <ScrollView style={s.flex1} contentContainerStyle={s.cards}>
        {lines.map((line, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same goods can stand on two lines, which never move
          <Line key={at} line={line} onLeave={(left) => leave(at, left)} />
        ))}
      </ScrollView>
      <FootButton title={t('submitModify')} disabled={!reductionsOf(lines).length} onPress={ask}>
        <View style={s.sum}>
          <Text style={s.fontTitle14}>{t('total')}</Text>
          <Price amount={numberFixTwoWithZero(sumOf(lines))} />
        </View>
      </FootButton>
    </PageContainer>
  );
}

/**
 * The stepper gets the agreed quantity as its maximum, since a contract can only shrink here;
 * units that were taken off can be put back until the change is submitted. With 3 agreed and 1
 * left the text still names 3, and at 0 it says that the line is taken off.
 */
function Line({ line, onLeave }: { line: ChangedLine; onLeave: (left: number) => void }) {
  const s = useStyles();
  // A missing quantity counts as 0, as it does in linesOf, so such a line has nothing to take off.
  const { skuCode, skuName, mainImage, quantity = 0, left, productTypeCode } = line;
  const isService = productTypeCode === PRODUCT_TYPE_CODE_ENUM.SERVICE;
  return (
    <View style={s.card}>
      <ServiceCard
        code={skuCode}
        name={skuName}
        picture={mainImage}
        tag={isService ? t('serviceProductTag') : undefined}
        price={numberFixTwo(priceOf(line))}
        isService={isService}
      >
        <View style={s.stepper}>
          <Text style={s.fontSubtitle14}>{left === 0 ? t('takenOffContract') : t('agreedQuantity', [quantity])}</Text>
          <Quantity aria-label={skuName} defaultValue={left} maxValue={quantity} size onChangeText={onLeave} />
        </View>
      </ServiceCard>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  notice: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  tip: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  cards: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 8, padding: 12 },
  card: { borderRadius: 8, overflow: 'hidden' },
  stepper: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  sum: { flexDirection: 'row', alignItems: 'baseline' },
}));
