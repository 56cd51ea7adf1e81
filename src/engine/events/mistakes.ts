import { reportFault } from './faults';

/** Something that a developer forgot and that the game bears in silence, such as a text that is missing. */
export class Mistake extends Error {
  override name = 'Mistake';
}

/** Those that were reported. There is no such record while nobody wants to hear them. */
let told: Set<string> | undefined;

/** Tests and the developers' pages take mistakes for faults. The release never does. */
export function hearMistakes(on = true): void {
  told = on ? new Set() : undefined;
}

/** The text says what to add, and where. Each is reported once. */
export function reportMistake(text: string): void {
  if (!told || told.has(text)) return;
  told.add(text);
  reportFault(new Mistake(text));
}
