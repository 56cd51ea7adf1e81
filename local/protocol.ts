import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { ProtocolLibrary, protocolLibraryText } from '#core/net/ProtocolLibrary';

const FOLDER = 'src/proto';

const byName = new Intl.Collator('en').compare;

/** The protocol library as the content server holds it, made from the schema as it stands now. */
export function protocolFile(): string {
  const files = readdirSync(FOLDER).filter(file => file.endsWith('.proto'));
  const sections = files.map(file => ({
    name: basename(file, '.proto'),
    text: readFileSync(join(FOLDER, file), 'utf8'),
  }));
  return protocolLibraryText(sections.sort((a, b) => byName(a.name, b.name)));
}

/** The whole protocol, ready for use. */
export function wholeProtocol(): ProtocolLibrary {
  const library = new ProtocolLibrary(protocolFile());
  for (const section of library.sections.keys()) library.compile(section);
  return library;
}
