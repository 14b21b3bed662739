/*
 * Draws a titled card whose rows come from the caller's renderItem, cut to a short preview until
 * the user asks for the rest. One local flag drives the slice, the label and the chevron, so the
 * three change together.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { Fragment, type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { t } from '#/i18n/i18n';
import { Card } from '../detail/master/parts';
import { useOrderDetailStyles } from '../detail/orderDetailStyles';
import type { RelatedOrderInfo } from '../orderRecords';

/**
 * With 3 orders all are on show and there is no button; with 4 the last one waits behind it.
 */
const FIRST = 3;

interface Props {
  title: string;
  list: readonly RelatedOrderInfo[];
  renderItem: (related: RelatedOrderInfo) => ReactNode;
  /** Stands below them. */
  children?: ReactNode;
}

/** Orders that are bound to the one on show: the first few, the others on request. */
export function RelatedList({ title, list, renderItem, children }: Props) {
  const s = useOrderDetailStyles();
  // Kept for as long as the card stays mounted, so a new list passed to the same card keeps the
  // expanded state.
  const [showAll, setShowAll] = useState(false);
  return (
    <Card title={title}>
      {(showAll ? list : list.slice(0, FIRST)).map((related, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an order can have the same goods on two lines
        <Fragment key={place}>{renderItem(related)}</Fragment>
      ))}
      {list.length > FIRST && (
        <KivTouchableOpacity
          isNeedTimeOut={false}
          hitSlop={10}
          style={[s.expandCollapseBtn, { alignSelf: 'center' }]}
          onPress={() => setShowAll(!showAll)}
        >
          <Text style={s.expandCollapseText}>{t(showAll ? 'collapse' : 'warrantyBindingExpandMore')}</Text>
          <Picture source={showAll ? ChevronUp : ChevronDown} size={14} />
        </KivTouchableOpacity>
      )}
      {children}
    </Card>
  );
}
