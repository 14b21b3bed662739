/*
 * Shows a sheet in which staff enter the serial numbers of one order line, in up to two groups,
 * next to those already saved. The outer component finds the line and the inner one holds the
 * typed rows until they are confirmed. Saving goes through saveNumbers, which loads the order anew
 * and asks for the numbers of each line; the typed rows are merged into that fresh line, not into
 * the one on screen. The sheet closes itself only when the save succeeded or there was nothing to
 * send.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { tipIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { PageFoot } from '#/components/page/PageFoot';
import { KivActionPanel } from '#/components/sheet/KivActionPanel';
import { Sheet } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { RootState } from '#/shell/store';
import type { MasterOrderDetail, MasterOrderLine } from '../../orderRecords';
import { NumberGroup } from './NumberGroup';
import { filledOf, type OrderOfNumbers, saveNumbers } from './saveNumbers';

interface Props extends OrderOfNumbers {
  visible: boolean;
  onClose: () => void;
  currSkuUuid?: string | null;
  masterOrderDetail: Partial<MasterOrderDetail>;
  commonModelStyles: Pick<RootState['commonModelStyles'], 'width' | 'bottomBarHeight'>;
}

type GroupKey = 'inner' | 'external';
type Rows = Record<GroupKey, readonly string[]>;

/**
 * The order here is the order on screen; label and placeholder are keys for t().
 */
const groups = [
  { key: 'inner', label: 'SNNum', placeholder: 'pleaseInputSNNum' },
  { key: 'external', label: 'externalSNNum', placeholder: 'pleaseInputExternalSNNum' },
] as const;

const isEnabled = (line: MasterOrderLine | undefined, key: GroupKey) =>
  Boolean(key === 'inner' ? line?.serialNumberInput : line?.externalSnFlag);
/**
 * Empty strings don't count as saved, so [''] still leaves the group open for a first number.
 */
const savedOf = (line: MasterOrderLine | undefined, key: GroupKey) =>
  filledOf(key === 'inner' ? line?.sns : line?.externalSns);
/**
 * One empty box invites the first number. A group that is off or has a saved number starts without
 * rows, and an empty box there would block the confirm button.
 */
const firstRows = (line: MasterOrderLine | undefined, key: GroupKey) =>
  isEnabled(line, key) && !savedOf(line, key).length ? [''] : [];

/** All serial numbers of an order's line: those of the goods and those on their packaging. */
export function SkuLevelSNPanel({ visible, onClose, currSkuUuid, commonModelStyles, ...order }: Props) {
  // When no line matches, both groups are off, and confirming just closes the sheet.
  const line = order.masterOrderDetail.customerOrderSubs?.find(({ skuUuid }) => skuUuid === currSkuUuid);
  return (
    <KivActionPanel
      visible={visible}
      title={t('enterSNNum')}
      commonModelStyles={commonModelStyles}
      onClose={onClose}
      onPressMaskClose
      detail={<Numbers key={currSkuUuid} {...order} line={line} onClose={onClose} />}
    />
  );
}

interface NumbersProps extends OrderOfNumbers {
  line?: MasterOrderLine;
  onClose: () => void;
}

function Numbers({ line, onClose, ...order }: NumbersProps) {
  const s = useStyles();
  const colors = useColors();
  // Worked out once, when the component mounts. The key given by the panel mounts it anew for
  // another currSkuUuid, so rows typed for one line don't turn up under the next.
  const [rows, setRows] = useState<Rows>(() => ({
    inner: firstRows(line, 'inner'),
    external: firstRows(line, 'external'),
  }));
  const [isSaving, setSaving] = useState(false);
  const enabled = groups.filter(({ key }) => isEnabled(line, key));
  // Each group that is on needs at least one saved number. This also holds when no group is on,
  // since every() is true for an empty list.
  const isComplete = enabled.every(({ key }) => savedOf(line, key).length > 0);
  const typed = [...rows.inner, ...rows.external];

  const save = async () => {
    if (isSaving) return;
    // All is there and no row was added, so the sheet was only being viewed and no call is made.
    if (isComplete && !typed.length) return onClose();
    setSaving(true);
    /** An earlier save may have arrived, though its answer got lost. */
    const withEntered = (one: MasterOrderLine, key: GroupKey) => {
      // Read from the line as loaded by this save. With A and X saved by now and ' X' typed, the
      // result is ['A', 'X']: saved numbers keep their order and new ones follow.
      const saved = savedOf(one, key);
      const entered = filledOf(rows[key].map((text) => text.trim()));
      return [...saved, ...entered.filter((number) => !saved.includes(number))];
    };
    try {
      const isSaved = await saveNumbers(order, (one) => {
        // A save carries the whole order, so the other lines send back the numbers they have;
        // leaving them out would drop them from the request.
        const isMeant = one.skuUuid === line?.skuUuid;
        return {
          sns: isMeant ? withEntered(one, 'inner') : (one.sns ?? []),
          externalSns: isMeant ? withEntered(one, 'external') : (one.externalSns ?? []),
        };
      });
      // On false the sheet stays open with its rows, ready for another try.
      if (isSaved) onClose();
    } finally {
      // Also runs when the save throws; otherwise every later press on confirm would be ignored.
      setSaving(false);
    }
  };

  // One blank row is enough to turn confirm off: with ['X', ' '] the second row has to be filled
  // or deleted first.
  const buttons = (
    <PageFoot>
      <KivButton
        kind="second"
        title={t('cancel')}
        style={s.flex1}
        contentContainerStyle={s.height48}
        onPress={onClose}
      />
      <KivButton
        kind="main"
        title={t('confirmation')}
        disabled={typed.some((text) => !text.trim())}
        style={s.flex1}
        contentContainerStyle={s.height48}
        onPress={() => void save()}
      />
    </PageFoot>
  );
  return (
    <Sheet title={t(isComplete ? 'viewSNNum' : 'enterSNNum')} foot={buttons} onClose={onClose}>
      <View style={s.warning}>
        <Picture source={tipIcon} size={16} color={colors.attentionText} />
        <Text style={s.warningWord}>{t('snNumberCannotModifiedPleaseCheckCarefully')}</Text>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={s.list} contentContainerStyle={s.groups}>
        {enabled.map(({ key, label, placeholder }) => (
          <NumberGroup
            key={key}
            label={t(label)}
            placeholder={t(placeholder)}
            saved={savedOf(line, key)}
            rows={rows[key]}
            onChange={(changed) => setRows((all) => ({ ...all, [key]: changed }))}
          />
        ))}
      </ScrollView>
    </Sheet>
  );
}

const useStyles = makeStyles((c) => ({
  warning: {
    flexDirection: 'row',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  warningWord: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
  list: { maxHeight: 320, flexGrow: 0 },
  groups: { gap: 16, padding: 12 },
}));
