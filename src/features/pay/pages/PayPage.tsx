import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useSystemBack } from '#/shell/useSystemBack';

interface Props {
  title: string;
  /** Runs for every way back, in place of leaving the page. */
  onBack: () => void;
  children: ReactNode;
}

/** The frame of the pages where a customer pays. */
export function PayPage({ title, onBack, children }: Props) {
  const s = useStyles();
  const goBack = () => {
    onBack();
    return true;
  };
  useSystemBack(goBack);
  return (
    <PageContainer title={title} leftFunc={onBack} needScroll style={s.bgColorGray}>
      <View style={s.column}>{children}</View>
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
}));
