/*
 * Shows a tenant as a coloured banner with a scene, its name and, when chosen, a frame with a
 * tick. The code of the tenant selects ground and scene from a fixed table. Nothing is stored
 * here; the caller decides what is chosen and handles presses.
 */
import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { checkedIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { AppliancesScene, CityScene, ElectronicsScene, IndustrialScene } from '#/components/images/tenantScenes';
import { makeStyles } from '#/components/styles';
import { getTenantName, type TenantCode } from '#/i18n/tenant';

/**
 * Keyed by TenantCode, so the type checker asks for an entry for each code of that type.
 */
const banners: Record<TenantCode, { ground: string; Scene: ComponentType }> = {
  F0: { ground: '#DCE5E0', Scene: AppliancesScene },
  T1: { ground: '#E1E7ED', Scene: IndustrialScene },
  T3: { ground: '#E9E1D6', Scene: ElectronicsScene },
  T4: { ground: '#E8DEE2', Scene: CityScene },
};

interface Props {
  tenantId: string;
  isChecked: boolean;
}

/** The picture by which staff know a tenant. One that is not known by its code has none. */
export function TenantBanner({ tenantId, isChecked }: Props) {
  const s = useStyles();
  // The id is a plain string and may be missing from the table. The cast to Partial makes the
  // result possibly undefined, which keeps the check below necessary for the type checker.
  const banner = (banners as Partial<typeof banners>)[tenantId as TenantCode];
  if (!banner) return <View style={s.banner} />;
  const { ground, Scene } = banner;
  return (
    <View style={[s.banner, { backgroundColor: ground }]}>
      <View style={StyleSheet.absoluteFill}>
        <Scene />
      </View>
      <Text numberOfLines={2} style={s.name}>
        {getTenantName(tenantId)}
      </Text>
      {isChecked && (
        <View style={s.checked}>
          <View style={s.mark}>
            <Picture source={checkedIcon} size={14} color="white" />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The fixed height also holds for a banner without a picture, so cards stay equally tall. Hidden
 * overflow cuts the scene to the rounded corners. The name has a fixed dark colour because the
 * grounds are the same in both themes, and the frame lies over the content, so it moves nothing.
 */
const useStyles = makeStyles((c) => ({
  banner: { height: 114, borderRadius: 8, overflow: 'hidden', justifyContent: 'center' },
  name: {
    width: '44%',
    marginLeft: 20,
    marginBottom: 24,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: '500',
    color: '#262626',
  },
  checked: { ...StyleSheet.absoluteFill, borderRadius: 8, borderWidth: 2, borderColor: c.action },
  mark: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.action,
  },
}));
