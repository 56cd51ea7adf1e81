const ESCAPES: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

const escapeText = (text: string) => text.replace(/[&<>]/g, sign => ESCAPES[sign]!);
const escapeValue = (text: string) => text.replace(/[&<"\n\r\t]/g, sign => ESCAPES[sign] ?? `&#${sign.charCodeAt(0)};`);

/** A remark in the file, kept so that it is there when the file is written back. */
export class XmlComment {
  constructor(readonly text: string) {}

  toString(): string {
    return `<!--${this.text}-->`;
  }
}

/** An element of an XML file. It can be changed in place and written back; attributes keep their order. */
export class XmlElement {
  #parent: XmlElement | null = null;
  readonly #attributes: Map<string, string>;
  readonly #children: (XmlElement | XmlComment | string)[] = [];

  constructor(
    readonly name: string,
    attributes: Iterable<readonly [string, string]> = [],
  ) {
    this.#attributes = new Map(attributes);
  }

  get parent(): XmlElement | null {
    return this.#parent;
  }

  /** The elements directly below. */
  get elements(): XmlElement[] {
    return this.#children.filter(child => child instanceof XmlElement);
  }

  /** All text in the element. */
  get text(): string {
    return this.#children
      .map(child => (child instanceof XmlElement ? child.text : child instanceof XmlComment ? '' : child))
      .join('');
  }

  get attributes(): ReadonlyMap<string, string> {
    return this.#attributes;
  }

  /** An attribute's text, undefined when it is absent. */
  get(name: string): string | undefined {
    return this.#attributes.get(name);
  }

  /** Writes an attribute in its place, or behind the others when it is new. Undefined takes it away. */
  set(name: string, value: string | undefined): void {
    if (value === undefined) this.#attributes.delete(name);
    else this.#attributes.set(name, value);
  }

  /** The elements of a name anywhere below, in the order of the file. */
  find(name: string): XmlElement[] {
    const found: XmlElement[] = [];
    for (const child of this.#children) {
      if (!(child instanceof XmlElement)) continue;
      if (child.name === name) found.push(child);
      found.push(...child.find(name));
    }
    return found;
  }

  append(child: XmlElement | XmlComment | string): void {
    if (child instanceof XmlElement) {
      child.detach();
      child.#parent = this;
    }
    this.#children.push(child);
  }

  /** Takes the element out of its parent. */
  detach(): void {
    if (!this.#parent) return;
    const siblings = this.#parent.#children;
    siblings.splice(siblings.indexOf(this), 1);
    this.#parent = null;
  }

  toString(): string {
    const attributes = [...this.#attributes].map(([name, value]) => ` ${name}="${escapeValue(value)}"`).join('');
    if (!this.#children.length) return `<${this.name}${attributes}/>`;
    const inside = this.#children.map(child => (typeof child === 'string' ? escapeText(child) : child.toString()));
    return `<${this.name}${attributes}>${inside.join('')}</${this.name}>`;
  }
}
