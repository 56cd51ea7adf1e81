import { type Declaration, readMembers } from './schemaText';

/** An enumeration of the schema. */
export class EnumType {
  readonly name: string;
  /** Numbers by name, in the order of the schema. */
  readonly members: ReadonlyMap<string, number>;

  constructor(declaration: Declaration) {
    this.name = declaration.name;
    this.members = readMembers(declaration);
  }

  /** What an absent field of this type reads as: the member listed first. */
  get first(): number {
    return this.members.values().next().value!;
  }
}
