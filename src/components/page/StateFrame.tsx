import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '../styles';
import { useColumns } from '../useColumns';
import { GradientGround } from './GradientGround';
import { PageContainer } from './PageContainer';

const ACTIVE = ['#FA6419', '#FA5919', '#FA3F19', '#FA2C19'];
const CANCELLED = ['#ADBFD9', '#A4B6D3', '#91A4C6', '#8699BF'];

interface Props {
  title: string;
  /** How the record stands, maybe without words for it; none where that isn't known. */
  state?: string;
  isCancelled: boolean;
  children: ReactNode;
  /** Stands beside the rest where there is room, and below it elsewhere. */
  aside: ReactNode;
  foot: ReactNode;
}

/** The page of one record: how it stands on a coloured band, and cards that begin there. */
export function StateFrame({ title, state, isCancelled, children, aside, foot }: Props) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return (
    <PageContainer title={title} hasBottomTabBar style={s.bgColorGray}>
      <ScrollView style={s.flex1} showsVerticalScrollIndicator={false}>
        {state !== undefined && (
          <>
            <View aria-hidden style={s.band}>
              <GradientGround colors={isCancelled ? CANCELLED : ACTIVE} to="corner" />
            </View>
            <Text role="heading" style={[s.state, isWide && s.ph24]}>
              {state}
            </Text>
          </>
        )}
        <View style={[s.cards, isWide && s.wide]}>
          <View style={[s.column, isWide && s.flex1]}>{children}</View>
          <View style={[s.column, isWide && s.flex1]}>{aside}</View>
        </View>
      </ScrollView>
      {foot}
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 120 },
  state: {
    paddingTop: 16,
    paddingHorizontal: 16,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: '600',
    color: '#FFFFFF',
  },
  cards: { gap: 8, paddingVertical: 16, paddingHorizontal: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { gap: 8 },
}));
