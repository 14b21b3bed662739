/*
 * Draws one collapsible section of the filter and holds no open state of its own. The parent owns
 * isOpen and hears of a press through onToggle. The children are mounted only while the section is
 * open, so state kept inside them is lost when it closes.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { VexaTouchable } from '#/kit/VexaTouchable';

interface Props {
  title: string;
  /** What is chosen in it, to be read while it is closed. */
  chosen?: string;
  isOpen: boolean;
  onToggle: () => void;
  children?: ReactNode;
}

/** A part of the filter that opens and closes. Without children there is only its title. */
export function FilterBlock({ title, chosen, isOpen, onToggle, children }: Props) {
  const s = useStyles();
  const colors = useColors();
  // Null, undefined and false give the bare title. An empty array is truthy, so it still gets the
  // head that can be pressed.
  if (!children) return <Text style={[s.title, s.alone]}>{title}</Text>;
  return (
    <View style={s.block}>
      <VexaTouchable aria-expanded={isOpen} style={s.head} onPress={onToggle}>
        <Text numberOfLines={1} style={s.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={s.value}>
          {!isOpen && chosen}
        </Text>
        <Picture source={isOpen ? ChevronUp : ChevronDown} size={16} color={colors.text3} />
      </VexaTouchable>
      {isOpen && children}
    </View>
  );
}

/**
 * A lone title is 24 + 2 × 10 = 44 high, the same as a head, so both kinds of section line up.
 */
const useStyles = makeStyles((c) => ({
  block: { paddingBottom: 4 },
  head: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 0, maxWidth: '60%', fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  alone: { maxWidth: '100%', paddingVertical: 10 },
  value: { flex: 1, fontSize: 14, lineHeight: 20, textAlign: 'right', color: c.deep },
}));
