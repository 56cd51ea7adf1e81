import { readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import { ProtocolLibrary, protocolLibraryText } from '#core/net/ProtocolLibrary';

const folder = fileURLToPath(new URL('../src/proto/', import.meta.url));

/** The protocol library as the content server holds it, made from the schema as it stands now. */
export function protocolFile(): string {
  const files = readdirSync(folder).filter(file => file.endsWith('.proto'));
  return protocolLibraryText(
    files.map(file => ({ name: basename(file, '.proto'), text: readFileSync(folder + file, 'utf8') })),
  );
}

/** The whole protocol, ready for use. */
export function wholeProtocol(): ProtocolLibrary {
  const library = new ProtocolLibrary(protocolFile());
  for (const section of library.sections.keys()) library.compile(section);
  return library;
}
