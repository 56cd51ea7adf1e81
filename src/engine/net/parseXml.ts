/*
 * Turns XML text into a tree of elements in one pass from left to right. A sticky pattern reads
 * one token at a time, and `take` hangs it into the element that is open and returns the one open
 * next, so the parent links serve as the stack. Faults found on the way are thrown again with the
 * line of their token.
 */
import { XmlComment, XmlElement } from './XmlElement';

/**
 * Sticky, so a token must begin exactly where the last one ended and nothing is passed over
 * unseen. The named group that is set tells the kind of token.
 */
const TOKEN = new RegExp(
  [
    /<!--(?<comment>[\s\S]*?)-->/,
    /<!\[CDATA\[(?<data>[\s\S]*?)\]\]>/,
    /(?<skipped><\?[\s\S]*?\?>|<!DOCTYPE[^>[]*(?:\[[\s\S]*?\]\s*)?>)/,
    /<\/(?<closed>[^\s<>/]+)\s*>/,
    /<(?<opened>[^\s<>/!?=]+)(?<attributes>(?:\s+[^\s<>/=]+\s*=\s*(?:"[^"<]*"|'[^'<]*'))*)\s*(?<empty>\/?)>/,
    /(?<text>[^<]+)/,
  ]
    .map(part => part.source)
    .join('|'),
  'y',
);
const ATTRIBUTE = /([^\s=]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
const NAMED: Readonly<Record<string, string>> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

/**
 * Replaces in a single pass, so `&amp;lt;` becomes `&lt;` and is not decoded again. A bare
 * ampersand throws.
 */
function decode(text: string): string {
  return text.replace(/&([^;\s&]*;?)/g, (whole, name: string) => {
    const [, hex, decimal] = /^#(?:x([\da-f]+)|(\d+));$/i.exec(name) ?? [];
    if (hex) return String.fromCodePoint(Number.parseInt(hex, 16));
    if (decimal) return String.fromCodePoint(Number(decimal));
    // Asks for own keys, or `&constructor;` would find what every object inherits.
    const sign = name.endsWith(';') && Object.hasOwn(NAMED, name.slice(0, -1)) ? NAMED[name.slice(0, -1)] : undefined;
    if (sign === undefined) throw new Error(`${whole} stands for nothing`);
    return sign;
  });
}

function readAttributes(text: string): Map<string, string> {
  const attributes = new Map<string, string>();
  for (const [, name, quoted, single] of text.matchAll(ATTRIBUTE)) {
    if (attributes.has(name!)) throw new Error(`${name} is written twice`);
    // Raw line breaks and tabs turn into spaces before decoding, so one written as `&#10;`
    // survives. `??` keeps an empty quoted value.
    attributes.set(name!, decode((quoted ?? single!).replace(/[\t\n\r]/g, ' ')));
  }
  return attributes;
}

/** Puts what was read into the open element and says which one is open now. */
function take(found: Readonly<Record<string, string | undefined>>, open: XmlElement): XmlElement {
  // Compared with undefined below, since an empty comment or CDATA section gives an empty string.
  const { comment, data, closed, opened, text } = found;
  if (comment !== undefined) open.append(new XmlComment(comment));
  else if (data !== undefined) open.append(data);
  else if (text !== undefined) open.append(decode(text));
  else if (closed !== undefined) {
    // The nameless top element matches no closing tag, so whatever gets past this check has a
    // parent.
    if (closed !== open.name) throw new Error(`</${closed}> closes <${open.name}>`);
    return open.parent!;
  } else if (opened !== undefined) {
    const element = new XmlElement(opened, readAttributes(found['attributes']!));
    open.append(element);
    return found['empty'] ? open : element;
  }
  return open;
}

function faultAt(text: string, at: number, reason: string): Error {
  return new SyntaxError(`XML, line ${text.slice(0, at).split('\n').length}: ${reason}`);
}

/** Reads an XML text and gives its root element. A text that is not well formed throws. */
export function parseXml(text: string): XmlElement {
  const top = new XmlElement('');
  let open = top;
  // A copy with its own `lastIndex`, so that calls share no reading position.
  const token = new RegExp(TOKEN);
  const end = text.length;
  for (let at = text.startsWith('\uFEFF') ? 1 : 0; at < end; at = token.lastIndex) {
    token.lastIndex = at;
    const found = token.exec(text)?.groups;
    if (!found) throw faultAt(text, at, 'no markup can be read here');
    try {
      open = take(found, open);
    } catch (fault) {
      throw faultAt(text, at, (fault as Error).message);
    }
  }
  if (open !== top) throw faultAt(text, end, `<${open.name}> is not closed`);
  // Comments may stand beside the root, but a second element or any text other than white space
  // may not.
  const [root, second] = top.elements;
  root?.detach();
  if (!root || second || top.text.trim()) throw faultAt(text, end, 'one element must hold everything');
  return root;
}
