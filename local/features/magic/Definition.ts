/*
 * Writes typed magic definitions as the XML text of a file. The types admit only fields that can
 * stand as attributes and tie each magic type to its special record, so a wrong pairing fails at
 * compile time. `fileOf` walks the tags, `definitionOf` separates attributes from nested parts,
 * and `element` turns both into text from the innermost element outwards.
 */
import type { DeathFlyVO } from '#world/magic/data/DeathFlyVO';
import type { MagicAction } from '#world/magic/data/MagicAction';
import type { MagicDefinition } from '#world/magic/data/MagicDefinition';
import type { MagicEffect } from '#world/magic/data/MagicEffect';
import type { MagicSound } from '#world/magic/data/MagicSound';
import type { specialRecords } from '#world/magic/data/specialRecords';

/**
 * Arrays of numbers count as well, because a template string joins them with commas: [1, 2] is
 * written as 1,2.
 */
type Value = string | number | boolean | readonly number[] | undefined;

/** Those fields of a record that stand in the file as attributes. */
type Attributes<Record> = { [Name in keyof Record as Record[Name] extends Value ? Name : never]?: Record[Name] };

export type Effect = Attributes<MagicEffect>;
/** `poses` holds the effects that go with a pose, by its key. */
export type Action = Attributes<MagicAction> & { poses?: Record<number, readonly Effect[]> };

type Specials = typeof specialRecords;
/**
 * The table holds classes, so `InstanceType` is needed to reach the fields of a record.
 */
type SpecialOf<Type extends keyof Specials> = Attributes<InstanceType<Specials[Type]>>;

/** A magic type with the special record, or the records, that its controller reads. */
type Kind =
  | { magicType?: 0 | 17 | 24; special?: never }
  | { [Type in keyof Specials]: { magicType: Type; special: SpecialOf<Type> | SpecialOf<Type>[] } }[keyof Specials];

/**
 * `magicType` is left out of the attributes because `Kind` brings it back together with the
 * matching `special`.
 */
export type Definition = Omit<Attributes<MagicDefinition>, 'magicType'> &
  Kind & {
    skillId: number;
    fullName: string;
    actions?: readonly Action[];
    effects?: readonly Effect[];
    sounds?: readonly Attributes<MagicSound>[];
    /** When each hit of a split damage comes, in ms. */
    hits?: readonly number[];
    /** What plays with each hit, or with the only one. */
    onHit?: readonly Effect[];
    deathFly?: Attributes<DeathFlyVO>;
  };

function element(name: string, attributes: object, children: readonly string[] = []): string {
  // Booleans become 1 or 0; other values are written as they print.
  const written = Object.entries(attributes).map(
    ([key, value]) => ` ${key}="${typeof value === 'boolean' ? Number(value) : value}"`,
  );
  // Each child starts on a new line, and all its line breaks gain two spaces. Since children
  // arrive as finished text, every level indents its content once more.
  const inside = children.map(child => `\n${child}`.replaceAll('\n', '\n  ')).join('');
  return `<${name}${written.join('')}${inside ? `>${inside}\n</${name}>` : '/>'}`;
}

const effectsOf = (effects: readonly Effect[] = []) => effects.map(effect => element('effect', effect));

function actionOf({ poses = {}, ...attributes }: Action): string {
  // The key of a pose becomes the id of an `actid` element around its effects.
  const inside = Object.entries(poses).map(([id, effects]) => element('actid', { id }, effectsOf(effects)));
  return element('action', attributes, inside);
}

function definitionOf(name: string, definition: Definition): string {
  // Whatever is not taken out here stays in `attributes` and is written on the element, so a new
  // nested field must be named in this list.
  const {
    skillId,
    actions = [],
    effects,
    sounds = [],
    hits = [],
    onHit,
    deathFly,
    special = [],
    ...attributes
  } = definition;
  // Hits of [0, 200] give two delays, followed by the effects in the same parent, which is left
  // out when both are empty.
  const damage = [...hits.map(delay => element('demage', { delay })), ...effectsOf(onHit)];
  // `runId` stands before the spread, so an attribute of that name would replace the 1. `special`
  // may be one record or several; wrapping and flattening treats both alike.
  return element(name, { skillId, runId: 1, ...attributes }, [
    ...actions.map(actionOf),
    ...effectsOf(effects),
    ...sounds.map(sound => element('sound', sound)),
    ...(damage.length ? [element('demages', {}, damage)] : []),
    ...(deathFly ? [element('deathFly', deathFly)] : []),
    ...[special].flat().map(record => element('special', record)),
  ]);
}

/** The text of the file. */
export function fileOf(head: object, byTag: Record<'magic' | 'buff' | 'weather', readonly Definition[]>): string {
  const elements = Object.entries(byTag).flatMap(([tag, all]) => all.map(one => definitionOf(tag, one)));
  return `<?xml version="1.0" encoding="utf-8"?>\n${element('Magics', {}, [element('head', head), ...elements])}\n`;
}
