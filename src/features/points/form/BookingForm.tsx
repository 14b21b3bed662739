/*
 * Holds the whole state of a booking, whether points are given or taken; the two pages that use it
 * differ in direction, texts and what they do on submit. The direction selects the rule, whose
 * entries feed the item panel and the lookup of the chosen item. The item's code and the pictures
 * go into `useReason`, which supplies the text and tells while one is being written. When
 * colleague, item and reason are there, `submit` gathers them and hands them to `onSubmit`.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { uuid } from '#/shell/utils/records';
import type { Direction } from '../constants';
import { FormPage } from '../FormPage';
import { accountOf, type Booking, type Colleague } from '../pointsRecords';
import { useRule } from '../useRule';
import { EmployeePanel } from './EmployeePanel';
import { FormItem } from './FormItem';
import { PickerRow } from './PickerRow';
import { PicturesItem } from './PicturesItem';
import { buildProblemItemLookup } from './problemItems';
import { ReasonItem } from './ReasonItem';
import { RuleItemPanel } from './RuleItemPanel';
import { usePictures } from './usePictures';
import { useReason } from './useReason';

interface Props {
  direction: Direction;
  texts: Record<'title' | 'employee' | 'item' | 'itemPanel' | 'chooseItem' | 'reason' | 'confirm', MessageKey>;
  /** Shows what the chosen item counts. */
  showPoints?: boolean;
  /**
   * Gets the reason apart from the booking, because granting and deducting send it under different
   * names.
   */
  onSubmit: (booking: Booking, reason: string) => Promise<void>;
}

/** Gives a colleague points or takes some: who, what for, why, and the proof. */
export function BookingForm({ direction, texts, showPoints, onSubmit }: Props) {
  const s = useStyles();
  // `uuid` is passed as the initialiser, so it runs once per mounted form. Submitting again after
  // a failure carries the same number, while a form opened anew gets another; calling it in
  // `submit` would lose that.
  const [bookingNo] = useState(uuid);
  const [colleague, setColleague] = useState<Colleague>();
  const [detailCode, setDetailCode] = useState('');
  // One state for both panels, so at most one of them is open at a time.
  const [panel, setPanel] = useState<'employee' | 'item'>();
  const rule = useRule(direction);
  // Only the code is stored and the item is looked up on each render. While the rule has no entry
  // for the code, `item` is undefined, the row shows its placeholder and the form stays
  // incomplete.
  const item = buildProblemItemLookup(rule.entries).get(detailCode);
  const pictures = usePictures();
  const reason = useReason({ detailCode, pictures: pictures.list, chooseFirst: texts.chooseItem });
  // A reason that is still being written does not count, so half a text cannot be sent: with
  // colleague, item and some text present, the button stays disabled until `isWriting` is false.
  // Pictures are not asked for here.
  const isComplete = Boolean(colleague && item && reason.text.trim()) && !reason.isWriting;

  async function submit(): Promise<void> {
    // Repeats the condition of the button for a call that comes in another way, and narrows
    // `colleague` for the lines below.
    if (!colleague || !isComplete) return;
    const { ruleCode } = rule;
    const evidenceAttachments = pictures.list.map(({ ossUrl }) => ossUrl);
    const { vexaErp, pin } = colleague;
    const booking = { bookingNo, vexaErp, pin, ruleCode, detailCode, evidenceAttachments };
    await onSubmit(booking, reason.text.trim());
  }
  const close = () => setPanel(undefined);
  return (
    <FormPage
      title={t(texts.title)}
      pictures={pictures}
      button={t(texts.confirm)}
      isComplete={isComplete}
      onSubmit={submit}
      panels={
        <>
          <EmployeePanel visible={panel === 'employee'} value={colleague} onConfirm={setColleague} onClose={close} />
          <RuleItemPanel
            visible={panel === 'item'}
            title={t(texts.itemPanel)}
            rule={rule}
            value={detailCode}
            onConfirm={setDetailCode}
            onClose={close}
          />
        </>
      }
    >
      <FormItem label={t(texts.employee)}>
        <PickerRow
          label={t(texts.employee)}
          value={colleague && (colleague.name || accountOf(colleague))}
          placeholder={t('pointsChooseEmployee')}
          onPress={() => setPanel('employee')}
        />
      </FormItem>
      <FormItem label={t(texts.item)}>
        <View style={s.row}>
          <PickerRow
            label={t(texts.item)}
            value={item?.detailName}
            placeholder={t(texts.chooseItem)}
            onPress={() => setPanel('item')}
          />
          {showPoints && (
            <View style={s.points}>
              <Text style={item ? s.fontRed16 : s.fontSubtitle16}>{item ? item.points : t('pointsDeductScore')}</Text>
            </View>
          )}
        </View>
      </FormItem>
      <ReasonItem
        label={t(texts.reason)}
        reason={reason}
        isOffered={detailCode !== '' && !reason.text && !reason.isWriting}
      />
      <PicturesItem pictures={pictures} isScanned={reason.isWriting} />
    </FormPage>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', gap: 8 },
  points: {
    width: 80,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
