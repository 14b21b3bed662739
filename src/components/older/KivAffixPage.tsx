import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KivAffix } from './KivAffix';

interface KivAffixPageProps {
  getPageCode?: () => void;
  children?: ReactNode;
}

/** A page with a button that floats over it. */
export const KivAffixPage = ({ getPageCode, children }: KivAffixPageProps) => (
  <View style={styles.page}>
    {children}
    <KivAffix onPress={getPageCode} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
