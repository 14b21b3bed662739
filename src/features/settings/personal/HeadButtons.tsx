/*
 * Draws the row of buttons shared by the page heads and the sticky header. Scanning and settings
 * are handled here, while the tester button, present only when isPreEnv holds, leaves the panel to
 * its parent.
 */
import Info from 'lucide-react-native/icons/info';
import ScanLine from 'lucide-react-native/icons/scan-line';
import Settings from 'lucide-react-native/icons/settings';
import { useRef } from 'react';
import { View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isPreEnv } from '#/shell/config';
import { toScanPage } from './scanEntry';
import { jumpPage } from './usePersonalCenter';

interface Props {
  /**
   * Handed on to the buttons as it is; the dark head of the classic page passes white.
   */
  color?: string;
  /** Opens and closes the panel for testers. */
  onShowInfo: () => void;
}

/** The scanner and the settings, at the top of the personal centers. */
export function HeadButtons({ color, onShowInfo }: Props) {
  const s = useCommonStyles();
  // Handed to toScanPage as a mutable flag that outlives renders; each mounted row has its own.
  const handled = useRef(false);
  return (
    <View style={s.row}>
      {isPreEnv && <BarButton icon={Info} label={t('deviceInfoTitle')} color={color} onPress={onShowInfo} />}
      <BarButton icon={ScanLine} label={t('scan')} color={color} onPress={() => toScanPage(handled)} />
      <BarButton
        icon={Settings}
        label={t('settings')}
        color={color}
        onPress={() => jumpPage({ routeName: 'Setting' })}
      />
    </View>
  );
}
