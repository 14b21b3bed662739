import { type PersonaSnapshot, pickSelectedPersonaSnapshot } from '../bridge/personaSnapshot';
import type { Persona } from '../talk/talkRecords';

/** Whom an item of an exam offers, which has two names for some fields. */
type ExamPersona = Partial<Persona> & { name?: string; desc?: string };

/** Those that can be chosen: the ones with a code. */
export const examPersonas = (personas: readonly ExamPersona[] = []): PersonaSnapshot[] =>
  personas.flatMap(({ name, desc, ...persona }) => {
    const [personaName, description] = [persona.personaName || name, persona.description || desc];
    return pickSelectedPersonaSnapshot({ ...persona, personaName, description }) ?? [];
  });
