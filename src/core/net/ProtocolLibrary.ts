import type { MessageName, Messages } from '#proto';
import { scramble, unscramble } from '../resources/scramble';
import { type MessageType, Schema } from './codec';

export interface ProtocolSection {
  readonly name: string;
  /** Messages and enumerations in the schema language. */
  readonly text: string;
}

/** The content of the library file, as `ProtocolLibrary` reads it. */
export function protocolLibraryText(sections: readonly ProtocolSection[]): string {
  const parts = sections.map(({ name, text }) => {
    if (`${name}${text}`.includes('|')) throw new Error(`${name}: "|" stands between sections only`);
    return `|${name}|\n${text.trimEnd()}\n`;
  });
  return scramble(parts.join('\n'));
}

/** Whether a section ends in the middle of a declaration. */
const isCut = (text: string) =>
  text.split('{').length !== text.split('}').length || /(message|enum)\s*\w*\s*$/.test(text);

/** All messages of the game protocol. Their schema comes in sections, which are compiled when they are needed. */
export class ProtocolLibrary {
  /** Schema text by section name. */
  readonly sections: ReadonlyMap<string, string>;
  private readonly compiled = new Set<string>();
  private readonly schema = new Schema();

  /** Takes the content of the library file, scrambled or plain. */
  constructor(file: string) {
    const [, ...pieces] = unscramble(file).split('|');
    const sections = new Map<string, string>();
    for (let i = 0; i + 1 < pieces.length; i += 2) sections.set(pieces[i], pieces[i + 1]);
    if (sections.size === 0) throw new Error('The protocol library holds no sections');
    if (pieces.length % 2 || isCut(pieces.at(-1)!)) throw new Error('The protocol library is cut off');
    this.sections = sections;
  }

  /** Adds a section's messages, unless they are there already or the library has no such section. */
  compile(section: string) {
    const text = this.sections.get(section);
    if (text === undefined || this.compiled.has(section)) return;
    this.schema.declare(text);
    this.compiled.add(section);
  }

  /** The name of the section that declares a message, compiled or not. */
  sectionOf(message: string): string | undefined {
    const declaration = new RegExp(`\\bmessage\\s+${message}\\b`);
    return [...this.sections].find(([, text]) => declaration.test(text))?.[0];
  }

  /** The type of a message whose section must be compiled. */
  message<Name extends MessageName>(name: Name): MessageType<Messages[Name]> {
    const type = this.find(name);
    if (!type) throw new ReferenceError(`The message ${name} is not compiled`);
    return type as unknown as MessageType<Messages[Name]>;
  }

  /** For names known at run time only. */
  find(name: string): MessageType | undefined {
    return this.schema.message(name);
  }
}
