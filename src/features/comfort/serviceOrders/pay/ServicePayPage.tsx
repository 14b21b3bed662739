import type { ReactNode } from 'react';
import { StatusBar, Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { Actions } from '#/shell/Actions';
import { useSelect } from '#/shell/store';
import { useSystemBack } from '#/shell/useSystemBack';
import type { Amount } from '#/shell/utils/amounts';

/** The ground behind the sum; white words are easy to read on both. */
const grounds = { orange: '#C74B00', blue: '#3A53D0' } as const;

interface Props {
  title: string;
  /** As it came with the order. */
  amount?: Amount;
  ground?: keyof typeof grounds;
  /** Takes the place of going back. */
  onBack?: () => void;
  children: ReactNode;
}

/** A page on which the customer pays for services: the sum, and below it how. */
export function ServicePayPage({ title, amount, ground = 'orange', onBack = Actions.pop, children }: Props) {
  const s = useStyles();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const goBack = () => {
    onBack();
    return true;
  };
  useSystemBack(goBack);
  return (
    <PageContainer title={title} immerse titleStyle={s.white} leftFunc={onBack} needScroll style={s.bgColorGray}>
      <StatusBar barStyle="light-content" backgroundColor="transparent" translucent />
      <View style={[s.ground, { backgroundColor: grounds[ground], paddingTop: statusBarHeight + px2dp(44 + 16) }]}>
        <Price size={28} amount={amount == null ? undefined : String(amount)} style={s.white} />
      </View>
      <View style={s.content}>{children}</View>
    </PageContainer>
  );
}

interface CardProps {
  icon: PictureSource;
  title: string;
  children: ReactNode;
}

/** One way to pay, with all that it takes. */
export function PayCard({ icon, title, children }: CardProps) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Picture source={icon} size={24} />
        <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  white: { color: '#FFFFFF' },
  ground: { alignItems: 'center', paddingBottom: 56 },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', marginTop: -32, paddingHorizontal: 12, gap: 12 },
  card: { padding: 16, gap: 16, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
}));
