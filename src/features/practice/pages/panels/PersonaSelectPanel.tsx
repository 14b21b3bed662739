/*
 * Lets staff choose one persona from a list and hands it on when they confirm. The choice lives in
 * the panel until then, while the caller owns `visible`: neither confirming nor cancelling hides
 * the panel by itself. `PersonaCard` draws one entry and keeps no state.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Persona } from '../../talk/talkRecords';
import { GradientButton } from './GradientButton';
import { SimulationBottomPanel } from './SimulationBottomPanel';
import { WhiteButton } from './WhiteButton';

interface Props {
  visible: boolean;
  personaList: readonly Persona[];
  /** In an exam there is no way round the choice. */
  isExam?: boolean;
  /**
   * Serves both the cancel button and the sheet's close control, neither of which is drawn in an
   * exam.
   */
  onCancel?: () => void;
  /**
   * Gets the very record from `personaList` that was pressed, and is not called while nobody is
   * chosen.
   */
  onConfirm: (persona: Persona) => void;
}

/** Asks whom the AI shall play. Nobody is chosen beforehand. */
export function PersonaSelectPanel({ visible, personaList, isExam = false, onCancel, onConfirm }: Props) {
  const s = useStyles();
  const [chosen, setChosen] = useState<Persona>();
  // The value of `visible` at the last render, kept to notice when the panel opens or closes.
  const [wasVisible, setWasVisible] = useState(visible);
  // Forgets the choice whenever the panel opens or closes. Setting state while rendering makes
  // React render again at once, so an old choice is not drawn first; without the comparison this
  // would loop forever.
  if (wasVisible !== visible) {
    setWasVisible(visible);
    setChosen(undefined);
  }
  return (
    <SimulationBottomPanel
      visible={visible}
      title={t('selectPersonaTitle')}
      showClose={!isExam}
      onClose={onCancel}
      body={
        <ScrollView role="radiogroup" contentContainerStyle={s.list}>
          {personaList.map((persona) => (
            <PersonaCard
              key={persona.personaCode}
              persona={persona}
              isChosen={persona.personaCode === chosen?.personaCode}
              onPress={() => setChosen(persona)}
            />
          ))}
        </ScrollView>
      }
      footer={
        <>
          {!isExam && <WhiteButton title={t('cancel')} onPress={onCancel} />}
          <GradientButton
            title={t('nextStep')}
            disabled={!chosen}
            style={s.flex1}
            onPress={() => chosen && onConfirm(chosen)}
          />
        </>
      }
    />
  );
}

/**
 * The chosen look comes from the frame: its padding of 2 leaves a rim around the card, in the line
 * colour at first and with the gradient behind it once chosen.
 */
function PersonaCard({ persona, isChosen, onPress }: { persona: Persona; isChosen: boolean; onPress: () => void }) {
  const s = useStyles();
  const { personaName, description, category } = persona;
  // Category 1 is a customer and 2 a trainer; with another or none, the role and its divider are
  // left out and the name stands alone.
  const role = category === 1 ? t('roleCustomer') : category === 2 ? t('roleTrainer') : undefined;
  // Is `false` for a card that isn't chosen, which React Native skips in a style array.
  const blue = isChosen && s.blue;
  return (
    <RowTouchable role="radio" aria-checked={isChosen} style={s.frame} onPress={onPress}>
      {isChosen && <GradientGround colors={['#8A4DFF', '#2F7BFF', '#15B7D6']} />}
      <View style={s.card}>
        <View style={s.first}>
          {role && <Text style={[s.role, blue]}>{role}</Text>}
          {role && <View style={[s.divider, isChosen && s.blueDivider]} />}
          <Text numberOfLines={1} style={[s.name, blue]}>
            {personaName}
          </Text>
        </View>
        {description ? (
          <Text numberOfLines={2} style={[s.fontSubtitle14, blue]}>
            {description}
          </Text>
        ) : null}
      </View>
    </RowTouchable>
  );
}

/**
 * `flexShrink` on the name lets a long one be cut off within the row instead of running out of it.
 */
const useStyles = makeStyles((c) => ({
  list: { paddingHorizontal: 12, paddingBottom: 18, gap: 18 },
  frame: { padding: 2, borderRadius: 8, overflow: 'hidden', backgroundColor: c.line },
  card: { paddingVertical: 12, paddingHorizontal: 12, gap: 4, borderRadius: 6, backgroundColor: c.card },
  first: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  role: { fontSize: 14, lineHeight: 24, color: c.text },
  divider: { width: 1, height: 14, backgroundColor: c.outline },
  blueDivider: { backgroundColor: c.noticeText },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  blue: { color: c.noticeText },
}));
