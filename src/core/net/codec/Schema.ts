import { EnumType } from './EnumType';
import { MessageType } from './MessageType';
import { readDeclarations, SchemaError } from './schemaText';

/** The types declared so far. All share one namespace; a type may name others that are declared later. */
export class Schema {
  private readonly types = new Map<string, MessageType | EnumType>();

  /** Adds a section's types: all of them, or none when the text is wrong. */
  declare(section: string) {
    const added = new Map<string, MessageType | EnumType>();
    for (const declaration of readDeclarations(section)) {
      const { kind, name, start } = declaration;
      if (this.types.has(name) || added.has(name)) throw new SchemaError(`${name} is declared twice`, start);
      added.set(name, kind === 'enum' ? new EnumType(declaration) : new MessageType(declaration, this));
    }
    for (const [name, type] of added) this.types.set(name, type);
  }

  find(name: string): MessageType | EnumType | undefined {
    return this.types.get(name);
  }

  message(name: string): MessageType | undefined {
    const type = this.find(name);
    return type instanceof MessageType ? type : undefined;
  }

  enumeration(name: string): EnumType | undefined {
    const type = this.find(name);
    return type instanceof EnumType ? type : undefined;
  }
}
