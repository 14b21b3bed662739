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

export const normalizeSelectedPersonaForBridge = pickSelectedPersonaSnapshot;

const byCode = (code: string): PersonaSnapshot | undefined =>
  code ? { personaCode: code, personaName: code, description: '' } : undefined;

/** The chosen persona, a record or only its code, with what the list knows of it. */
export function resolveSelectedPersonaForBridge(
  selected: unknown,
  personaList?: unknown,
  fallbackCode?: unknown,
): PersonaSnapshot | undefined {
  const base = isRecord(selected) ? pickSelectedPersonaSnapshot(selected) : byCode(textOf(selected));
  const personaCode = base?.personaCode || textOf(fallbackCode);
  if (!personaCode) return undefined;
  const list = Array.isArray(personaList) ? personaList : [];
  const entry = pickSelectedPersonaSnapshot(list.find((one) => textOf(one?.personaCode) === personaCode));
  if (!entry) return base ?? byCode(personaCode);
  return {
    ...entry,
    ...base,
    personaName: base?.personaName || entry.personaName,
    description: base?.description || entry.description,
  };
}
