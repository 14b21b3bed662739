/*
 * Shows how far a registration has come as a dark square with an icon and a text, put into the
 * shared loading overlay. One call shows the start, another the success, and a third takes the
 * overlay down. No time limit is set here, so whoever shows a square also has to hide it.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus';
import { Text, View } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';

/** How a registration goes. */
function RegisterStatusToast({ icon, text }: { icon: PictureSource; text: string }) {
  const s = useStyles();
  const { onAction } = useColors();
  return (
    <View role="status" style={s.box}>
      <Picture source={icon} size={60} color={onAction} />
      <Text style={s.text}>{text}</Text>
    </View>
  );
}

const show = (icon: PictureSource, text: string) =>
  KivLoading.show({
    preventPress: true,
    loadingType: 1,
    loadingView: <RegisterStatusToast icon={icon} text={text} />,
  });

export const showRegisteringToast = (): void => show(UserRoundPlus, t('keyRegistering'));
/**
 * Called while the first square is still up, without a hide in between; the effect hides once, at
 * its end.
 */
export const showRegisterSuccessToast = (): void => show(CircleCheck, t('keyRegisterSuccess'));
export const hideRegisterToast = (): void => KivLoading.hide();

/**
 * With a padding of 8 on each side, 134 of the 150 remain for the text before it wraps.
 */
const useStyles = makeStyles((c) => ({
  box: {
    width: 150,
    height: 150,
    paddingHorizontal: 8,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '500', textAlign: 'center', color: c.onAction },
}));
