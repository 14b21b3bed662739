/*
 * Holds the shared parts of an order row: the frame with its press area, the head, the picture of
 * the goods, the row of buttons and a grey tag. The parts keep no state; content and handlers come
 * in as props and presses go out through callbacks. The foot is laid out beside the touchable
 * instead of inside it, so a press on a button there doesn't count as opening the order. Texts
 * arrive as message keys and are translated at render.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Package from 'lucide-react-native/icons/package';
import PackageOpen from 'lucide-react-native/icons/package-open';
import Wrench from 'lucide-react-native/icons/wrench';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import type { PictureSource } from '#/components/common/Picture';
import { RowTouchable } from '#/components/common/RowTouchable';
import { makeStyles } from '#/components/common/styles';
import { no_product_img } from '#/components/images/icons';
import { type MessageKey, t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import type { StateLook } from '../rules/orderStates';

/**
 * Keyed by the icon names of StateLook, so a name added there fails the type check until it has an
 * icon here.
 */
export const stateIcons: Readonly<Record<StateLook['icon'], PictureSource>> = {
  pending: Clock,
  toShip: Package,
  onWay: PackageOpen,
  done: CircleCheck,
  cancelled: CircleX,
};

interface CardProps {
  onOpen: () => void;
  children: ReactNode;
  /** Stands below what opens the order. */
  foot?: ReactNode;
}

/** The frame of a row: a press above its foot opens the order. */
export function OrderCard({ onOpen, children, foot }: CardProps) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <RowTouchable style={s.open} onPress={onOpen}>
        {children}
      </RowTouchable>
      {foot}
    </View>
  );
}

/** Stands at the top of a card, above a line. */
export function CardHead({ children }: { children: ReactNode }) {
  const s = useStyles();
  return <View style={s.head}>{children}</View>;
}

/**
 * An empty uri counts as none. A product without a picture gets no_product_img as both source and
 * placeholder. A service without one still gets { uri } as its source, so the wrench is handed
 * over as the placeholder alone.
 */
export function GoodsPicture({ uri, isService }: { uri?: string; isService: boolean }) {
  const s = useStyles();
  const standIn = isService ? Wrench : no_product_img;
  return (
    <View style={s.ground}>
      <VexaImage source={uri || isService ? { uri } : standIn} placeholder={standIn} style={s.picture} />
    </View>
  );
}

/**
 * T ties the three together: whatever can be offered must have a text, and main has to be one of
 * the same offers.
 */
interface ButtonsProps<T extends string> {
  offers: readonly T[];
  texts: Readonly<Record<T, MessageKey>>;
  /** The one that takes money. */
  main?: T;
  onPress: (offer: T) => void;
}

/**
 * Buttons stand in the order of offers, and the offer itself is the React key, so an offer must
 * not occur twice. Without main, no offer equals it and they are all drawn as 'second'.
 */
export function RowButtons<T extends string>({ offers, texts, main, onPress }: ButtonsProps<T>) {
  const s = useStyles();
  return (
    <View style={s.buttons}>
      {offers.map((offer) => (
        <KivButton
          key={offer}
          kind={offer === main ? 'main' : 'second'}
          title={t(texts[offer])}
          hitSlop={4}
          timeOut={500}
          contentContainerStyle={s.button}
          textStyle={offer === main ? s.fontWhite14 : s.fontTitle14}
          onPress={() => onPress(offer)}
        />
      ))}
    </View>
  );
}

export function GreyTag({ text }: { text: MessageKey }) {
  const s = useStyles();
  return (
    <View style={s.tag}>
      <Text style={s.tagWord}>{t(text)}</Text>
    </View>
  );
}

/**
 * The card clips its content to the rounded corners, and its bottom padding leaves room below the
 * foot. The ground has the same 72 by 72 as the picture, so its colour holds the place where no
 * picture covers it.
 */
const useStyles = makeStyles((c) => ({
  card: { flex: 1, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden', paddingBottom: 12 },
  open: { flexGrow: 1 },
  head: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  ground: { width: 72, height: 72, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 72, height: 72 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: { height: 36, paddingHorizontal: 12 },
  tag: { height: 18, paddingHorizontal: 4, borderRadius: 2, justifyContent: 'center', backgroundColor: c.field },
  tagWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.text2 },
}));
