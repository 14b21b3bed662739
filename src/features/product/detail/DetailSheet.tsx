import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';

interface Props {
  title: string;
  visible: boolean;
  onClose: () => void;
  /** Scrolls by itself, in all the room there is, and keeps clear of the system's bottom bar. */
  isLong?: boolean;
  height?: number;
  /** Stands below what scrolls. */
  foot?: ReactNode;
  children: ReactNode;
}

/** What a row of the page has to say in full, from the foot of the page. */
export function DetailSheet({ title, visible, onClose, isLong, height, foot, children }: Props) {
  const s = useStyles();
  const window = useWindowDimensions();
  const room = Math.min(height ?? window.height / 1.6, window.height * 0.8);
  return (
    <SheetPanel title={title} visible={visible} onClose={onClose}>
      <Sheet
        title={title}
        isTall={isLong || height !== undefined}
        height={room}
        foot={isLong ? null : foot}
        onClose={onClose}
      >
        {isLong ? (
          children
        ) : (
          <ScrollView style={[s.scroll, !height && { minHeight: window.height / 3 }]} contentContainerStyle={s.body}>
            {children}
          </ScrollView>
        )}
      </Sheet>
    </SheetPanel>
  );
}

const useStyles = makeStyles(() => ({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 12, paddingBottom: 16 },
}));
