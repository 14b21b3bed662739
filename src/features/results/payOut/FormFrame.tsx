/*
 * Frames a form page with its title bar, a scrolling column, a foot and a panel over all of it.
 * The outcome kept in the IdentityAuthentication state picks the body: an error that can be
 * reloaded, placeholder rows, or the form.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';
import { loadIdentity } from './model/ownIdentity';
import { useIdentity } from './useIdentity';

interface Props {
  title: string;
  rightCon?: ReactNode;
  foot?: ReactNode;
  /** Comes up over the page. */
  panel?: ReactNode;
  children: ReactNode;
}

/** The page of a form, which opens only with what is on file: what is under review must not be filed again. */
export function FormFrame({ title, rightCon, foot, panel, children }: Props) {
  const s = useStyles();
  const outcome = useSelect((state) => state.IdentityAuthentication.outcome);
  // Any outcome but 'done' and 'failed' counts as still loading. Until 'done' the children, the
  // foot and the right button are not mounted, and they would be unmounted if the outcome left it
  // again. Hooks that the caller runs itself are not held back by this.
  const isKnown = outcome === 'done';
  useIdentity();
  return (
    <View style={s.flex1}>
      <PageContainer
        title={title}
        rightCon={isKnown && rightCon}
        hasBottomTabBar={isKnown && Boolean(foot)}
        style={s.bgColorGray}
      >
        {outcome === 'failed' && <ErrorState onReload={loadIdentity} />}
        {!isKnown && outcome !== 'failed' && <PlaceholderRows count={3} />}
        {isKnown && (
          <ScrollView style={s.flex1} contentContainerStyle={s.column} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        )}
        {isKnown && foot}
      </PageContainer>
      {panel}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingBottom: 12, gap: 12 },
}));
