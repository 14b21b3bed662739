/*
 * Draws content that may be cut short, with an arrow button below it that opens and closes it.
 * Whether it is open is known to the card alone. The content is rendered the same way in both
 * states; what hides a part of it is the caller's `retractStyle`, such as a maximum height with
 * hidden overflow.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { arrowDownIcon, arrowUpIcon } from '#/components/images/orderCheckout';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface Props {
  cardStyle?: StyleProp<ViewStyle>;
  /** Style of the content while the card is closed. */
  retractStyle?: StyleProp<ViewStyle>;
  renderCardFunc?: () => ReactNode;
  /** Whether there is more to show. */
  needHiddenFunc?: () => boolean;
}

/** A card that shows a part of its content until it is opened. */
export function CardDrawer({ cardStyle, retractStyle, renderCardFunc, needHiddenFunc }: Props) {
  const s = useStyles();
  // Without the button the card stays as it is, closed at first. A caller whose `needHiddenFunc`
  // returns false should therefore pass no `retractStyle`, or the rest of the content can't be
  // reached.
  const [isClosed, setClosed] = useState(true);
  return (
    <View style={cardStyle}>
      <View style={isClosed && retractStyle}>{renderCardFunc?.()}</View>
      {needHiddenFunc?.() && (
        <VexaTouchable
          aria-label={t(isClosed ? 'showDetails' : 'showLess')}
          aria-expanded={!isClosed}
          hitSlop={10}
          style={s.control}
          onPress={() => setClosed(!isClosed)}
        >
          <Picture source={isClosed ? arrowDownIcon : arrowUpIcon} size={16} />
        </VexaTouchable>
      )}
    </View>
  );
}

/**
 * The control is 24 high; a `hitSlop` of 10 on each side makes 44 of that for the finger.
 */
const useStyles = makeStyles((c) => ({
  control: {
    width: 104,
    height: 24,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 12,
    borderRadius: 12,
    backgroundColor: c.field,
  },
}));
