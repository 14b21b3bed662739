/*
 * Lays out the page of an order: a coloured band with the state, two groups of cards and a foot.
 * The cards scroll together with the band, while the foot stands outside the scroll view and stays
 * in place. A second component takes over the page when there is no order to lay out. Neither
 * keeps state, as loading and reloading are left to the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { GradientGround } from '#/components/common/GradientGround';
import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/components/common/useColumns';
import { t } from '#/i18n/i18n';

/**
 * Both lists have four colours for the same gradient, and isCancelled picks between them.
 */
const ACTIVE = ['#FA6419', '#FA5919', '#FA3F19', '#FA2C19'];
const CANCELLED = ['#ADBFD9', '#A4B6D3', '#91A4C6', '#8699BF'];

interface Props {
  /** How the order stands, maybe without words for it; none where that isn't known. */
  state?: string;
  /**
   * Changes the colours of the band and nothing else, so it has no effect while state is
   * undefined.
   */
  isCancelled: boolean;
  children: ReactNode;
  /** Stands beside the rest where there is room, and below it elsewhere. */
  aside: ReactNode;
  foot: ReactNode;
}

/** The page of one order of the channel. */
export function RapidFrame({ state, isCancelled, children, aside, foot }: Props) {
  const s = useStyles();
  // More than one column puts the children and the aside next to each other at equal width.
  // Otherwise the aside follows below.
  const isWide = useColumns() > 1;
  // The test is against undefined, not for an empty text: '' still draws the band and an empty
  // heading, while undefined leaves both out. The band is positioned absolutely and comes first,
  // so the heading and the cards are painted over it.
  return (
    <PageContainer title={t('orderDetails')} hasBottomTabBar style={s.bgColorGray}>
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

/** In place of an order that isn't there. */
export function NoOrder({ isLoading, onReload }: { isLoading: boolean; onReload: () => void }) {
  // An absent order that is not loading is treated as a failed load and offers a reload.
  const s = useStyles();
  return (
    <PageContainer title={t('orderDetails')} style={s.bgColorGray}>
      {isLoading ? <PlaceholderRows /> : <ErrorState onReload={onReload} />}
    </PageContainer>
  );
}

/**
 * wide is applied after cards and overrides it: the gap goes from 8 to 16 and the side padding
 * from 12 to 24, while the vertical padding of 16 stays.
 */
const useStyles = makeStyles(() => ({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 },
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
