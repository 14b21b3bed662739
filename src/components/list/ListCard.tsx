import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type MessageKey, t } from '#/i18n/i18n';
import { KivButton } from '../button/KivButton';
import { RowTouchable } from '../button/RowTouchable';
import { makeStyles } from '../styles';

interface CardProps {
  /** Without it there is nothing to open. */
  onOpen?: () => void;
  children: ReactNode;
  /** Stands below what opens the record. */
  foot?: ReactNode;
  /** The foot follows at once, also where a higher card beside this one leaves room. */
  isFootNear?: boolean;
}

/** The frame of a record in a list: a press above its foot opens it. */
export function ListCard({ onOpen, children, foot, isFootNear }: CardProps) {
  const s = useStyles();
  const style = isFootNear ? undefined : s.open;
  return (
    <View style={s.card}>
      {onOpen ? (
        <RowTouchable style={style} onPress={onOpen}>
          {children}
        </RowTouchable>
      ) : (
        <View style={style}>{children}</View>
      )}
      {foot}
    </View>
  );
}

/** Stands at the top of a card, above a line. */
export function CardHead({ children }: { children: ReactNode }) {
  const s = useStyles();
  return <View style={s.head}>{children}</View>;
}

interface ButtonsProps<T extends string> {
  offers: readonly T[];
  texts: Readonly<Record<T, MessageKey>>;
  /** The one that takes money. */
  main?: T;
  /** Stands out, but less. */
  red?: T;
  onPress: (offer: T) => void;
}

export function RowButtons<T extends string>({ offers, texts, main, red, onPress }: ButtonsProps<T>) {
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
          contentContainerStyle={[s.button, offer === red && s.red]}
          textStyle={offer === main ? s.fontWhite14 : offer === red ? s.fontRed14 : s.fontTitle14}
          onPress={() => onPress(offer)}
        />
      ))}
    </View>
  );
}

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
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: { height: 36, paddingHorizontal: 12 },
  red: { borderColor: c.actionText },
}));
