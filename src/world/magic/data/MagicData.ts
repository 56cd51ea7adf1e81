import { type Fields, unread, type Values, XmlRecord } from './fields';

export type EditorValue = number | string | undefined;

/** The special record of a definition: what its controller needs beyond actions and effects. All plays share it. */
export class MagicData extends XmlRecord {
  static override readonly fields: Fields = { rideUp: unread(0), sk: unread(1) };
  /** The fields that the editor shows, in its order. */
  static readonly offered: readonly string[] = [];

  declare rideUp: number;
  /** 1 for a skeleton, 0 for sprite sheets. */
  declare sk: number;

  /** What the editor shows, in the forms of the file. */
  toObject(): Record<string, EditorValue> {
    const { offered } = this.constructor as typeof MagicData;
    return Object.fromEntries(offered.map(name => [name, toEditor(Reflect.get(this as object, name))]));
  }
}

function toEditor(value: EditorValue | boolean | number[]): EditorValue {
  if (Array.isArray(value)) return value.join(',');
  return typeof value === 'boolean' ? Number(value) : value;
}

export interface MagicDataClass<Data extends MagicData = MagicData> {
  new (): Data;
  readonly fields: Fields;
  readonly offered: readonly string[];
}

interface Additions<Offered, Others> {
  readonly offered?: Offered;
  /** Those that the editor does not show. */
  readonly others?: Others;
  /** The base's fields keep their initial values, unless they are named again. */
  readonly sealBase?: boolean;
}

type NoFields = Record<never, never>;

/** A kind of special record: a base with more fields. Reading and `toObject` follow from the tables. */
export function special<Data extends MagicData, Offered extends Fields = NoFields, Others extends Fields = NoFields>(
  base: MagicDataClass<Data>,
  { offered, others, sealBase }: Additions<Offered, Others>,
): MagicDataClass<Data & Values<Offered> & Values<Others>> {
  const sealed = Object.entries(base.fields).map(([name, { form, initial }]) => [name, { form, initial }]);
  return class extends (base as unknown as typeof MagicData) {
    static override readonly fields = {
      ...(sealBase ? Object.fromEntries(sealed) : base.fields),
      ...offered,
      ...others,
    };
    static override readonly offered = [...(sealBase ? [] : base.offered), ...Object.keys(offered ?? {})];
  } as never;
}
