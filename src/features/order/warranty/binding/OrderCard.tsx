/*
 * Draws a main order as a head and its lines, each with a tick box when the card is selectable.
 * readOrder turns the record into one shape for either channel, and its chosen turns a line into
 * the form in which a selection is kept. The card holds no selection: ticks are worked out from
 * selectedItems, and presses are reported for the caller to change that list. Without selectable
 * the same layout appears with nothing to press.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import type { BindMethod, MainLine, MainOrder, SelectedLine } from './bindingRecords';
import { identityOf, isSameLine, pictureOf, readOrder } from './channels';

interface Props {
  data: MainOrder;
  /**
   * Gets the line in its chosen form, whether it was ticked before or not; the caller works out
   * which way to turn it.
   */
  onItemSelect?: (line: SelectedLine) => void;
  /**
   * Reports a press on the head with the lines as they were read, not in their chosen form, and
   * doesn't say whether the order was ticked.
   */
  onOrderSelect?: (
    orderNo: string,
    payTime: string | undefined,
    lines: readonly MainLine[],
    bizCode?: string,
    imagePrefix?: string,
  ) => void;
  selectedItems?: readonly SelectedLine[];
  selectable?: boolean;
  /**
   * Must match the channel that data came from, since reading, comparing, keys and pictures all
   * depend on it.
   */
  bindMethod?: BindMethod;
}

/** A main order, of which all goods or some can be chosen. */
export function OrderCard({ data, onItemSelect, onOrderSelect, selectedItems = [], ...rest }: Props) {
  const { selectable = true, bindMethod = 'auth' } = rest;
  const s = useStyles();
  const { orderNo, payTime, lines, chosen } = readOrder(data, bindMethod);
  // Compares by isSameLine and not by object, because chosen may be called anew on each render.
  const isSelected = (line: SelectedLine) => selectedItems.some((one) => isSameLine(one, line, bindMethod));
  // The test of the length matters: every answers true for an empty list, and an order without
  // lines would show as ticked. With three lines of which two are selected the head stays
  // unticked; the third one ticks it.
  const isWhole = selectable && lines.length > 0 && lines.every((line) => isSelected(chosen(line)));
  const selectOrder = () => onOrderSelect?.(orderNo, payTime, lines, data.bizCode, data.imagePrefix);
  return (
    <View style={s.card}>
      <Choice isTicked={isWhole} selectable={selectable} style={s.head} onPress={selectOrder}>
        <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium, s.flex1]}>
          {orderNo}
        </Text>
        <Text style={s.fontSubtitle12}>{payTime}</Text>
      </Choice>
      {lines.map((line) => (
        <ProductItem
          key={identityOf(line, bindMethod)}
          line={chosen(line)}
          isTicked={selectable && isSelected(chosen(line))}
          selectable={selectable}
          bindMethod={bindMethod}
          onPress={() => onItemSelect?.(chosen(line))}
        />
      ))}
    </View>
  );
}

interface ItemProps {
  line: SelectedLine;
  isTicked: boolean;
  selectable: boolean;
  bindMethod: BindMethod;
  onPress: () => void;
}

function ProductItem({ line, isTicked, selectable, bindMethod, onPress }: ItemProps) {
  const s = useStyles();
  const uri = pictureOf(line, bindMethod);
  // Empty names are passed over as well as missing ones, down to the dash.
  const name = line.skuName || line.productName || '-';
  // Here only null and undefined are passed over, so an amount of 0 stays: a totalAmount of 0 with
  // a realPrice of 99 shows 0. The count below works the same way and falls back to 1.
  const amount = line.totalAmount ?? line.realPrice ?? line.vexaPrice;
  return (
    <Choice isTicked={isTicked} selectable={selectable} style={s.line} onPress={onPress}>
      <View style={s.ground}>{uri && <VexaImage source={{ uri }} resizeMode="cover" style={s.picture} />}</View>
      <View style={s.words}>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {name}
        </Text>
        <View style={s.rowJustifyLeftRightCenter}>
          <Price size={16} amount={numberFixTwo(amount)} />
          <Text style={s.fontSubtitle14}>{times(line.itemCount ?? line.quantity ?? 1)}</Text>
        </View>
      </View>
    </Choice>
  );
}

interface ChoiceProps {
  isTicked: boolean;
  selectable: boolean;
  style: object;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Wraps the head and the goods alike, so both get the same tick box and the same role for screen
 * readers.
 */
function Choice({ isTicked, selectable, style, onPress, children }: ChoiceProps) {
  // A plain view has no tick box either, so isTicked has no effect here.
  if (!selectable) return <View style={style}>{children}</View>;
  return (
    <KivTouchableOpacity role="checkbox" aria-checked={isTicked} isNeedTimeOut={false} style={style} onPress={onPress}>
      <CheckMark isTicked={isTicked} />
      {children}
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  ground: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 72, height: 72 },
  words: { flex: 1, minHeight: 72, justifyContent: 'space-between' },
}));
