const RATE = 24000;
/** In seconds. */
const TONE = 0.08;
/** Notes of a friendly scale, in Hz. */
const notes = [220, 247, 277, 330, 370, 440];

/** A text as tones, since the local gateway can't speak: one for each character, a pause for each mark. 16-bit PCM. */
export function* tones(text: string): Generator<Uint8Array<ArrayBuffer>> {
  for (const character of text) {
    const pitch = notes[(character.codePointAt(0) ?? 0) % notes.length] ?? 0;
    const loudness = /[\p{L}\p{N}]/u.test(character) ? 5000 : 0;
    const samples = Int16Array.from({ length: RATE * TONE }, (_, index) => {
      const swell = Math.sin((Math.PI * index) / (RATE * TONE));
      return loudness * swell * Math.sin((2 * Math.PI * pitch * index) / RATE);
    });
    yield new Uint8Array(samples.buffer);
  }
}
