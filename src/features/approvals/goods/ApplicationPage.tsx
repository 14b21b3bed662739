/*
 * Draws an application for goods from plain props and fetches nothing itself. While `application`
 * is undefined the body is either three placeholder rows or an error with a way to reload. After
 * that it scrolls through a head with number, copy button, state tag and facts, then whatever
 * `more` holds, then the goods. The caller prepares facts and rows, so one page can serve
 * different kinds of application.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { type Fact, Facts } from '#/components/text/Facts';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { GoodsBand } from '../frame/GoodsBand';
import { StateTag } from '../StateTag';

interface Application {
  number: string;
  /** One of `flowStatusEnum`. */
  state: string;
  stateName: string | undefined;
  facts: readonly Fact[];
  /** Between the facts and the goods. */
  more?: ReactNode;
  rows: readonly ReactNode[];
}

interface Props {
  title: string;
  /** None until it has come. */
  application: Application | undefined;
  /**
   * Read only while `application` is undefined: once there is one, a later failure leaves it on
   * the page.
   */
  isFailed: boolean;
  onReload: () => void;
}

/** An application for goods: its number, how it stands, and what it is about. */
export function ApplicationPage({ title, application, isFailed, onReload }: Props) {
  const s = useStyles();
  // Decides the width of the page and the layout of the facts. The goods band doesn't follow it
  // and gets `false` on every screen.
  const isWide = useColumns() > 1;
  if (!application) {
    return (
      <PageContainer title={title} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={onReload} /> : <PlaceholderRows count={3} />}
      </PageContainer>
    );
  }
  const { number, state, stateName, facts, more, rows } = application;
  return (
    <PageContainer title={title} style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
        <View style={s.head}>
          <View style={s.top}>
            <Text selectable numberOfLines={2} style={s.number}>
              {number}
            </Text>
            <KivTouchableOpacity hitSlop={12} onPress={() => void copyToClipboard(number)}>
              <Text style={s.fontRed14}>{t('copy')}</Text>
            </KivTouchableOpacity>
            <View style={s.state}>
              <StateTag status={state} name={stateName} />
            </View>
          </View>
          <Facts facts={facts} isWide={isWide} />
        </View>
        {more}
        <GoodsBand goods={{ rows }} isWide={false} />
      </ScrollView>
    </PageContainer>
  );
}

/**
 * A long number shrinks and wraps to two lines at most, which leaves room for the copy button and
 * the tag. The automatic left margin pushes the tag to the far end of the line.
 */
const useStyles = makeStyles((c) => ({
  page: { gap: 12, paddingBottom: 24 },
  wide: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingTop: 24 },
  head: { padding: 12, gap: 8, backgroundColor: c.card },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  number: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
  state: { marginLeft: 'auto' },
}));
