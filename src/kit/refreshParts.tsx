import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CT_DARK_2 } from './palette';
import { t } from './texts';
import { mergeStyle } from './theme';
import type { ColorTheme } from './VexaAppearance';
import { VexaLoadingView } from './VexaLoadingView';
import { VexaThemeText } from './VexaThemeText';

/** Full height of the header, which lies above the visible content. */
export const INDICATOR_MAX_SIZE = 132;
/** The part of the header that a pull has to bring out to start a refresh; also the height of the footer. */
export const INDICATOR_BODY_MAX_SIZE = 130;

export type HeaderStatus = 'pullToRefresh' | 'releaseToRefresh' | 'refreshing' | 'refreshDone';
export type FooterStatus = 'dropdownLoading' | 'noMoreData';

const labels: Record<HeaderStatus | FooterStatus, string> = {
  pullToRefresh: t('pull_refresh'),
  releaseToRefresh: t('release_refresh'),
  refreshing: t('refreshing'),
  refreshDone: t('refresh_done'),
  dropdownLoading: t('loading'),
  noMoreData: t('no_more_data'),
};

interface PartProps<Status> {
  status: Status;
  render?: (status: Status) => ReactNode;
  bgColor: string;
  opacity: number;
}

interface HeaderProps extends PartProps<HeaderStatus> {
  /** Whether a finger holds it out. At rest nobody sees it, and a ring that turned there would keep a slow device busy. */
  isPulled: boolean;
  inset: number;
  colorTheme: ColorTheme;
}

export function RefreshHeader({ status, isPulled, render, bgColor, opacity, inset, colorTheme }: HeaderProps) {
  return (
    <View
      aria-hidden={status !== 'refreshing'}
      style={[styles.header, { backgroundColor: bgColor, opacity, paddingBottom: inset }]}
    >
      <View style={styles.headerBody}>
        {render ? (
          render(status)
        ) : (
          <>
            <VexaLoadingView size={40} animating={isPulled || status === 'refreshing'} />
            <VexaThemeText style={mergeStyle(styles, 'label', colorTheme)}>{labels[status]}</VexaThemeText>
          </>
        )}
      </View>
    </View>
  );
}

interface FooterProps extends PartProps<FooterStatus> {
  /** Once everything is loaded the ring never comes back. */
  still: boolean;
}

export function LoadMoreFooter({ status, render, bgColor, opacity, still }: FooterProps) {
  return (
    <View style={[styles.footer, { backgroundColor: bgColor, opacity }]}>
      <View style={styles.footerBody}>
        {render ? (
          render(status)
        ) : (
          <>
            {!still && <VexaLoadingView size={30} />}
            <VexaThemeText style={[styles.label, styles.besideRing]}>{labels[status]}</VexaThemeText>
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: INDICATOR_MAX_SIZE, justifyContent: 'flex-end' },
  headerBody: {
    height: INDICATOR_BODY_MAX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  footer: { height: INDICATOR_BODY_MAX_SIZE, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footerBody: { maxHeight: 64, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  label: { color: '#878787', fontSize: 11 },
  labelDark: { color: CT_DARK_2 },
  besideRing: { marginLeft: 10 },
});
