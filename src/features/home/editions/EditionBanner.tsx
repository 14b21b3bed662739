import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import { useSelect } from '#/shell/store';

interface Props {
  ground: string;
  /** Stands at the right. */
  Scene: ComponentType;
}

/** What the edition is for, beside a picture of it. */
export function EditionBanner({ ground, Scene }: Props) {
  const s = useStyles();
  const app = useSelect((state) => state.IdentityConfirm.currIdentityInfo);
  return (
    <View style={[s.banner, { backgroundColor: ground }]}>
      <View style={StyleSheet.absoluteFill}>
        <Scene />
      </View>
      <Text numberOfLines={2} style={s.slogan}>
        {getLocalizedDisplayName(app?.appSlogan, app?.appSloganKey)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  banner: { flex: 1, justifyContent: 'center' },
  slogan: {
    width: 160,
    marginLeft: 16,
    marginBottom: 12,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
    // The pictures are as light in the dark theme.
    color: '#262626',
  },
}));
