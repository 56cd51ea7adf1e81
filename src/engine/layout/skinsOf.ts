import { Button } from '../controls/Button';
import { Clip } from '../controls/Clip';
import { companionSkin } from '../controls/companionSkin';
import { controlDefaults } from '../controls/defaults';
import { TabBar } from '../controls/TabBar';
import type { SizeGrid } from '../display/Plate';
import { layoutBehind } from './layout';
import type { Part } from './Part';
import { classNamed } from './registry';

/** A picture that a layout names, and how it is used there. */
export interface SkinUse {
  readonly skin: string;
  /** The size at which one state of it is shown; undefined where the picture's own size decides. */
  readonly width?: number;
  readonly height?: number;
  /** How many pictures of that size it holds, one below the other. */
  readonly stateNum: number;
  readonly sizeGrid?: SizeGrid;
  /** The characters that a picture of glyphs holds. */
  readonly chars?: string;
}

type Values = Readonly<Record<string, unknown>>;
interface Size {
  readonly width?: number;
  readonly height?: number;
}

const numberOf = (value: unknown) => (typeof value === 'number' ? value : undefined);

function stretched(whole: number | undefined, start: unknown, end: unknown): number | undefined {
  if (whole === undefined || typeof start !== 'number' || typeof end !== 'number') return undefined;
  return whole - start - end;
}

function sizeOf(props: Values, parent: Size): Size {
  return {
    width: numberOf(props.width) ?? stretched(parent.width, props.left, props.right),
    height: numberOf(props.height) ?? stretched(parent.height, props.top, props.bottom),
  };
}

const isKindOf = (type: object | undefined, ...kinds: (abstract new () => object)[]) =>
  typeof type === 'function' && kinds.some(Kind => type === Kind || type.prototype instanceof Kind);

function stateNumOf(type: object | undefined, props: Values): number {
  if (isKindOf(type, Clip)) return numberOf(props.rows) ?? 1;
  return numberOf(props.stateNum) ?? (isKindOf(type, Button, TabBar) ? controlDefaults.stateNum : 1);
}

/** Further pictures that a control names: those of its captions, of its scroll bar and the like. */
function sideSkins(props: Values): SkinUse[] {
  return Object.entries(props).flatMap(([name, value]) => {
    if (!name.endsWith('Skin') || typeof value !== 'string' || !value) return [];
    const stateNum = name === 'labelSkin' ? (numberOf(props.labelStateNum) ?? controlDefaults.stateNum) : 1;
    const skins = name.endsWith('ScrollBarSkin') ? [value, companionSkin(value, 'bar')] : value.split(',');
    return skins.map(skin => ({ skin, stateNum }));
  });
}

function skinsOfControl(type: object | undefined, props: Values, size: Size): SkinUse[] {
  const { skin } = props;
  if (typeof skin !== 'string' || !skin) return sideSkins(props);
  const columns = (isKindOf(type, Clip) && numberOf(props.columns)) || 1;
  const main: SkinUse = {
    skin,
    width: size.width && size.width * columns,
    height: size.height,
    stateNum: stateNumOf(type, props),
    sizeGrid: props.sizeGrid as SizeGrid | undefined,
    chars: props.chars as string | undefined,
  };
  const { skinParts = [] } = (type ?? {}) as { skinParts?: readonly string[] };
  // A fill is as large as its ground, a bar on a track is not.
  const parts = skinParts.map(name => ({
    ...(name === 'progress' ? main : { stateNum: 1 }),
    skin: companionSkin(skin, name),
  }));
  return [main, ...parts, ...sideSkins(props)];
}

function skinsOfView(type: object, size: Size, above: ReadonlySet<object>): SkinUse[] {
  const found = layoutBehind(type);
  if (!found || above.has(found)) return [];
  const own = sizeOf(found.props, {});
  const room = { width: size.width ?? own.width, height: size.height ?? own.height };
  return found.parts.flatMap(one => skinsOfPart(one, room, new Set([...above, found])));
}

function skinsOfPart(one: Part, parent: Size, above: ReadonlySet<object>): SkinUse[] {
  const type = typeof one.type === 'string' ? classNamed(one.type) : one.type;
  const size = sizeOf(one.props, parent);
  const cells = Object.values(one.props).filter(value => typeof value === 'function');
  return [
    ...(one.preload ?? []).map(skin => ({ skin, stateNum: 1 })),
    ...skinsOfControl(type, one.props, size),
    ...(type ? skinsOfView(type, size, above) : []),
    ...cells.flatMap(cell => skinsOfView(cell, {}, above)),
    ...one.children.flatMap(child => skinsOfPart(child, size, above)),
  ];
}

/**
 * The pictures that a layout shows, with those of the layouts inside it and of its lists' cells. It reads the
 * description and makes no control, so tools can use it without a renderer.
 */
export function skinsOf(type: object): SkinUse[] {
  return skinsOfView(type, {}, new Set());
}
