/*
 * Shows the assistant's face over a greeting and a hint, centred in a column; it takes no props
 * and keeps no state.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { AssistantFace } from '../entry/AssistantFace';

/** Stands in the chat before the first question. */
export function Welcome() {
  const s = useStyles();
  return (
    <View style={s.welcome}>
      <AssistantFace size={64} />
      <Text style={[s.fontTitle18, s.fontMedium]}>{t('assistantWelcome')}</Text>
      <Text style={[s.fontSubtitle14, s.textCenter]}>{t('assistantWelcomeHint')}</Text>
    </View>
  );
}

/**
 * The top padding sets the greeting below the upper edge, since nothing here centres it
 * vertically.
 */
const useStyles = makeStyles(() => ({ welcome: { alignItems: 'center', gap: 8, paddingTop: 96 } }));
