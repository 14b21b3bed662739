/*
 * Shows the form that turns one product into a line of a transfer application. `useTransferForm`
 * holds the offers, the choices and the stock figures, while the form itself keeps the quantity
 * and which wheel is open. Type, department, supplier and area are each brought into the same
 * `Field` shape, so that one kind of row and a single `WheelPanel` serve them all. Saving asks the
 * hook for a finished line, adds it to `applyLines` and then opens the list of the application.
 */
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ChoiceRow } from '#/components/form/FormRow';
import { Quantity, type QuantityHandle } from '#/components/form/Quantity';
import { PageContainer } from '#/components/page/PageContainer';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import type { WheelRow } from '#/components/sheet/wheelRows';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useReturn } from '#/shell/useReturn';
import { GoodsLine } from '../GoodsLine';
import { pictureOf } from '../goods/pictureOf';
import { applyLines } from './applyLines';
import { openApplyList } from './openApplyList';
import type { TransferProduct } from './transferRecords';
import { useTransferForm } from './useTransferForm';

/** How a product is to be moved. On top again it begins anew: there may be less of it by then. */
export default function AddTransferProductView({ product }: { product: TransferProduct }) {
  const [visits, setVisits] = useState(0);
  useReturn(() => setVisits(visits + 1));
  // A new key makes React throw the old form away and mount another, so choices, quantity and the
  // state of `useTransferForm` all start from the beginning.
  return <Form key={visits} product={product} />;
}

/** Something to choose: its row in the form, and what stands on the wheel behind it. */
interface Field {
  /**
   * It also tells the fields apart when a wheel is opened, so no two fields may have the same
   * label.
   */
  label: string;
  rows: readonly WheelRow[];
  chosen: WheelRow | undefined;
  choose: (key: string) => void;
}

/**
 * Turns offers of any type into wheel rows. `read` gives key and text of an offer, and the key
 * must be unique among the offers: an area with partition 5 and place 12 gets "5 12", which keeps
 * it apart from "5 13".
 */
function fieldOf<T>(
  label: string,
  offers: readonly T[],
  chosen: T | undefined,
  read: (offer: T) => readonly [key: string | number, text: string],
  onChoose: (offer: T) => void,
): Field {
  const rowOf = (offer: T): WheelRow => ({ key: String(read(offer)[0]), text: read(offer)[1] });
  return {
    label,
    rows: offers.map(rowOf),
    chosen: chosen && rowOf(chosen),
    // The wheel knows string keys alone, so the offer is looked up again by its key. A key that
    // matches nothing, as when the wheel had no rows, changes nothing.
    choose(key) {
      const offer = offers.find((one) => rowOf(one).key === key);
      if (offer) onChoose(offer);
    },
  };
}

/**
 * A quantity of 0 is shown as "0"; just an unknown one leaves the row without a value.
 */
const shown = (quantity: number | undefined) => (quantity === undefined ? undefined : String(quantity));

function Form({ product }: { product: TransferProduct }) {
  const s = useStyles();
  const form = useTransferForm(product);
  const [applyQty, setApplyQty] = useState(0);
  // The label is kept, not the field: fields are built anew on each render, and a wheel opened
  // before its rows have come shows them as soon as they are there.
  const [openLabel, setOpenLabel] = useState('');
  const quantity = useRef<QuantityHandle>(null);

  const type = fieldOf(
    t('adjustmentTypeLabel'),
    form.types,
    form.type,
    ({ value, name }) => [value, name],
    form.chooseType,
  );
  const department = fieldOf(
    t('purchaseDepartmentLabel'),
    form.departments,
    form.department,
    ({ ouId, ouName }) => [ouId, ouName],
    form.chooseDepartment,
  );
  const supplier = fieldOf(
    t('supplierLabel'),
    form.suppliers,
    form.supplier,
    ({ supplierCode, supplierName }) => [supplierCode, supplierName],
    form.chooseSupplier,
  );
  const area = fieldOf(
    t('adjustmentAreaLabel'),
    form.areas,
    form.area,
    // An area may have several places.
    ({ partitionId, locId, description }) => [`${partitionId} ${locId}`, description],
    form.chooseArea,
  );
  // All four are searched, even those whose row is hidden; a hidden one has no row to tap and so
  // is not opened.
  const open = [type, department, supplier, area].find(({ label }) => label === openLabel);
  const rowOf = ({ label, chosen }: Field) => (
    <ChoiceRow
      label={label}
      value={chosen?.text}
      onPress={() => {
        form.tryAgain();
        setOpenLabel(label);
      }}
    />
  );

  function save(): void {
    // What the quantity box shows at this moment goes before the state, which is the fallback when
    // the box has no handle. `??` lets a shown 0 stand and does not replace it by `applyQty`.
    const line = form.lineOf(quantity.current?.shown() ?? applyQty);
    // No line means that the form cannot be saved as it is; the page stays open and nothing is
    // added.
    if (!line) return;
    applyLines.add(line);
    openApplyList();
  }
  return (
    <PageContainer title={t('applyForTransfer')} hasBottomTabBar style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.page} keyboardShouldPersistTaps="handled">
        <View style={s.product}>
          <GoodsLine
            picture={pictureOf(product)}
            code={t('itemCodeFormatted', [product.outSkuId])}
            name={product.skuName}
            facts={[]}
          />
        </View>
        <View style={s.bgColorWhite}>
          {rowOf(type)}
          {form.hasDepartments && rowOf(department)}
          {form.isFromSupplier && rowOf(supplier)}
          <ChoiceRow label={t('totalStock')} value={shown(form.qtyTotal)} />
          <ChoiceRow label={t('availableStock')} value={shown(form.qtyAvailable)} />
          {rowOf(area)}
          <View style={s.quantity}>
            <Text style={s.label}>{t('adjustmentQuantity')}</Text>
            <Quantity
              ref={quantity}
              size
              defaultValue={applyQty}
              maxValue={form.qtyAvailable ?? 0}
              onChangeText={setApplyQty}
            />
          </View>
        </View>
      </ScrollView>
      <FootButton title={t('addToApplication')} disabled={!form.type} onPress={save} />
      <WheelPanel
        visible={open !== undefined}
        title={openLabel}
        chosen={[open?.chosen?.key ?? '']}
        columns={() => [{ label: openLabel, rows: open?.rows ?? [] }]}
        onConfirm={([key = '']) => open?.choose(key)}
        onClose={() => setOpenLabel('')}
      />
    </PageContainer>
  );
}

/**
 * On a wide screen the form stops growing at 560 and stays in the middle.
 */
const useStyles = makeStyles((c) => ({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, paddingBottom: 24 },
  product: { padding: 12, backgroundColor: c.card },
  quantity: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  label: { fontSize: 16, lineHeight: 24, color: c.text2 },
}));
