import type { XmlElement } from '#engine';
import type { MagicConfig } from '#world/magic/MagicConfig';

/** A comment, a tag with whatever its values hold, or text. */
const PIECE = /<!--[\s\S]*?-->|<(?:"[^"]*"|[^">])*>|[^<]+/g;

/** One tag a line, and a tab before all that lies within the entry. */
function linesOf(entry: XmlElement): string[] {
  const pieces = (`${entry}`.match(PIECE) ?? []).map(piece => piece.trim()).filter(Boolean);
  return pieces.map((piece, index) => (index && index < pieces.length - 1 ? `\t${piece}` : piece));
}

/** The text of the file for all that the reader holds. */
export function magicFile({ headXml, magicXmlList, buffXmlList, xmlDoc }: MagicConfig): string {
  const others = new Set([...buffXmlList, ...(xmlDoc?.find('weather') ?? [])]);
  const entries = [...magicXmlList.flatMap(linesOf), '', ...[...others].flatMap(linesOf)];
  return ['<?xml version="1.0" encoding="utf-8"?>', '<Magics>', `${headXml ?? ''}`, ...entries, '', '</Magics>'].join(
    '\r\n',
  );
}
