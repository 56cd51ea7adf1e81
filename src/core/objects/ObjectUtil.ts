import { ByteBuffer, type DisplayNode, Label } from '#engine';
import { ArrayUtil } from './ArrayUtil';
import { ObjectPool, type PooledClass } from './ObjectPool';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Copies a record's fields. Empty ones keep what a new record has there. */
function copyAs<T extends object>(cls: PooledClass<T>, record: object): T {
  const copy = cls.classType ? ObjectPool.getObject(cls) : new cls();
  for (const [name, part] of Object.entries(record)) if (part) (copy as Fields)[name] = ObjectUtil.cloneObject(part);
  return copy;
}

/** Copies records, and puts one control in place of another. Records that can copy themselves extend it. */
export class ObjectUtil {
  /** What a control hands on to the one that takes its place. */
  static readonly params: readonly string[] = [
    ...['x', 'y', 'width', 'height', 'centerX', 'centerY', 'left', 'right', 'top', 'bottom'],
    ...['vScrollBarSkin', 'hScrollBarSkin', 'visible', 'alpha', 'rotation', 'scaleX', 'scaleY'],
  ];
  /** The labels that stand for others. */
  static readonly txtUIDic = new WeakMap<Label, Label>();

  /** A copy of data: of all of it, or with `deep` off of its uppermost level. Inherited fields stay inherited. */
  static clone<T>(value: T, deep = true): T {
    const copy = (part: unknown) => (deep ? ObjectUtil.clone(part) : part);
    if (!isRecord(value)) return value;
    if (value instanceof Uint8Array) return value.slice() as T;
    if (value instanceof ByteBuffer) return new ByteBuffer(value.bytes.slice()) as T;
    if (Array.isArray(value)) return value.map(copy) as T;
    const record = Object.create(Object.getPrototypeOf(value));
    for (const [name, part] of Object.entries(value)) record[name] = copy(part);
    return record;
  }

  /** A deep copy with lists and records from their pools. Empty fields keep what a new record has there. */
  static cloneObject<T>(value: T): T {
    if (!isRecord(value)) return value;
    if (Array.isArray(value)) return ArrayUtil.newArray(...value.map(ObjectUtil.cloneObject)) as T;
    return copyAs(value.constructor as PooledClass<T & object>, value);
  }

  /** Copies every field. A list of the other record stays its own and takes the elements. */
  static copyObject(dest: object, src: object): void {
    const fields = dest as Fields;
    for (const [name, value] of Object.entries(src)) {
      if (!Array.isArray(value)) fields[name] = value;
      else if (fields[name] !== value) {
        const list = (Array.isArray(fields[name]) ? fields[name] : []) as unknown[];
        list.splice(0, list.length, ...value);
        fields[name] = list;
      }
    }
  }

  /** Puts a control in another one's place and moves that one's children into it. */
  static replaceUI<T extends DisplayNode>(old: DisplayNode, replacement: T): T {
    for (const child of [...old.children]) replacement.addChild(child);
    return ObjectUtil.replaceUI2(old, replacement);
  }

  /** The same for a control that has children of its own. */
  static replaceUI2<T extends DisplayNode>(old: DisplayNode, replacement: T): T {
    old.parent?.addChildAt(replacement, old.parent.indexOf(old));
    old.removeSelf();
    const free = { width: !old.hasWidth, height: !old.hasHeight } as Record<string, boolean>;
    for (const name of ObjectUtil.params) {
      const value = (old as unknown as Fields)[name];
      if (value !== undefined && value !== null && !free[name]) Object.assign(replacement, { [name]: value });
    }
    return replacement;
  }

  /** Shows a label's text in another style, in a label of its own that follows it. */
  static createLabelReplace(label: Label, fontSize = 18, color = '#dbd0b3', font = 'Arial'): Label {
    let substitute = ObjectUtil.txtUIDic.get(label);
    if (!substitute) {
      substitute = Object.assign(new Label(), { fontSize, color, font, overflow: 'autoScroll' });
      ObjectUtil.txtUIDic.set(label, substitute);
      label.on('complete', ObjectUtil, ObjectUtil.syncLabel, [label]);
    }
    Object.assign(substitute, { x: label.x, y: label.y + 2, align: label.align });
    ObjectUtil.syncLabel(label);
    label.parent?.addChild(substitute);
    label.alpha = 0;
    return substitute;
  }

  /** False when nothing stands for the label. */
  static syncLabel(label: Label): boolean {
    const substitute = ObjectUtil.txtUIDic.get(label);
    if (!substitute) return false;
    Object.assign(substitute, { width: label.width, height: label.height, text: label.text });
    return true;
  }

  /** A copy of this record as an object of its class. */
  protected cloneSelf<T extends object>(cls: PooledClass<T>): T {
    return copyAs(cls, this);
  }
}
