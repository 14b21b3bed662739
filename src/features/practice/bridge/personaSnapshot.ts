import { isRecord } from '#/shell/utils/records';
import { textOf } from '../talk/values';

/** Whom the AI has played, as pages of the practice are told. */
export interface PersonaSnapshot {
  personaCode: string;
  personaName: string;
  description: string;
  /** 1 is a customer, 2 a trainer. */
  category?: number;
}

/** What pages need of a persona; nothing without a code. */
export function pickSelectedPersonaSnapshot(persona: unknown): PersonaSnapshot | null {
  if (!isRecord(persona)) return null;
  const personaCode = textOf(persona.personaCode);
  if (!personaCode) return null;
  const personaName = textOf(persona.personaName) || personaCode;
  const description = textOf(persona.description);
  const category = textOf(persona.category) ? Number(persona.category) : Number.NaN;
  return { personaCode, personaName, description, ...(!Number.isNaN(category) && { category }) };
}
