import { catalogText } from '#core/globals';
import { single } from '#core/Singleton';
import { reportMistake } from '#engine';
import type { MessageName, Messages } from '#proto';
import { commandNames } from '#tables/Cmd';
import type { MessageType } from './codec';
import type { ProtocolLibrary } from './ProtocolLibrary';

/** The protocol of this run, once it is there. */
class Protocol {
  root?: ProtocolLibrary;
}

/** Ties a command's number, its name and the type of the message that has this name. */
export class CommandMap {
  /** The name that counts for each number. */
  static readonly dictCommand: Readonly<Record<number, string | undefined>> = commandNames();

  static init(root: ProtocolLibrary): void {
    single(Protocol).root = root;
  }

  /** The type of a message, or nothing while the section that declares it is not compiled. */
  static getProtoClass<Name extends MessageName>(name: Name): MessageType<Messages[Name]> | undefined;
  static getProtoClass(name: string): MessageType | undefined;
  static getProtoClass(name: string): MessageType | undefined {
    const { root } = single(Protocol);
    const type = root?.find(name);
    if (!type) {
      const section = root?.sectionOf(name);
      console.error(catalogText(3200) + name + catalogText(3201), section ? `proto/${section}.proto` : '');
      if (section) reportMistake(`${name} is not compiled: add 'proto/${section}.proto' to the module's UIResUrls.`);
      else reportMistake(`No section in src/proto declares ${name}.`);
    }
    return type;
  }

  /** An empty message. Its section must be compiled. */
  static newProtoObject<Name extends MessageName>(name: Name): Messages[Name] {
    return CommandMap.getProtoClass(name)!.create();
  }
}
