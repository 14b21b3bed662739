/*
 * Shows one promotion of a line as a title, its short text and, where another can be chosen, a
 * hint that it can be changed. Without canConfirm the row is disabled, so onClick can't be reached
 * by a press.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { CartPromotion } from '../cartRecords';

interface Props {
  title: string;
  /**
   * May be missing: the middle text is then empty but still stretches, which keeps the hint at the
   * far edge.
   */
  checkedPromotion?: Pick<CartPromotion, 'promotionShortInfo'>;
  /** There is something else to choose. */
  canConfirm?: boolean;
  onClick: () => void;
}

/** The promotion in which a line takes part. */
export function PromotionDiscountFloor({ title, checkedPromotion, canConfirm = false, onClick }: Props) {
  const s = useStyles();
  const colors = useColors();
  return (
    <VexaTouchable disabled={!canConfirm} hitSlop={{ top: 6, bottom: 6 }} style={s.floor} onPress={onClick}>
      <Text style={s.fontSubtitle14}>{title}</Text>
      <Text numberOfLines={2} style={[s.fontTitle14, s.flex1]}>
        {checkedPromotion?.promotionShortInfo}
      </Text>
      {canConfirm && (
        <>
          <Text style={s.fontSubtitle14}>{t('modify')}</Text>
          <Picture source={ChevronRight} size={14} color={colors.text3} />
        </>
      )}
    </VexaTouchable>
  );
}

/**
 * Together with the hitSlop of 6 above and below, the height of 32 gives 44 to press.
 */
const useStyles = makeStyles(() => ({
  floor: { minHeight: 32, flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
