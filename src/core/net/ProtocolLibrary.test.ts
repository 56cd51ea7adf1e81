import { expect, test } from 'vitest';
import { protocolFile } from '#local/protocol';
import { unscramble } from '../resources/scramble';
import { readDeclarations } from './codec';
import { ProtocolLibrary, protocolLibraryText } from './ProtocolLibrary';
import { StartUpSections } from './StartUpSections';

const sections = [
  { name: 'MsgBuf', text: 'message MsgBuf {\n  optional int32 cmd = 1;\n}\n' },
  { name: 'Ad', text: 'message AD_Start_S {\n  optional int32 type = 1;\n}\n' },
];

test('reads the library file in its scrambled and its plain form', () => {
  const file = protocolLibraryText(sections);
  expect(file).not.toContain('message');
  for (const text of [file, unscramble(file)]) {
    const library = new ProtocolLibrary(text);
    expect([...library.sections.keys()]).toEqual(['MsgBuf', 'Ad']);
    library.compile('MsgBuf');
    expect(library.message('MsgBuf').decode(new Uint8Array([8, 98])).cmd).toBe(98);
  }
});

test('compiles a section once, when it is asked for, and passes over a name without a section', () => {
  const library = new ProtocolLibrary(protocolLibraryText(sections));
  expect(library.find('AD_Start_S')).toBeUndefined();
  expect(() => library.message('AD_Start_S')).toThrow('AD_Start_S is not compiled');
  expect(['AD_Start_S', 'AD_Start'].map(name => library.sectionOf(name))).toEqual(['Ad', undefined]);
  for (const name of ['Ad', 'Ad', 'RoleBuf']) library.compile(name);
  expect(library.find('AD_Start_S')).toBe(library.message('AD_Start_S'));
});

test('refuses a file that is no library, and a section that would break it', () => {
  expect(() => new ProtocolLibrary('<html>404</html>')).toThrow('holds no sections');
  expect(() => protocolLibraryText([{ name: 'Ad', text: '// a|b' }])).toThrow('Ad');
});

test('the start-up sections need no others, but for one message of the mini-game platforms', () => {
  const library = new ProtocolLibrary(protocolFile());
  for (const name of StartUpSections) library.compile(name);
  const names = StartUpSections.flatMap(name => readDeclarations(library.sections.get(name) ?? ''))
    .filter(({ kind }) => kind === 'message')
    .map(({ name }) => name);
  expect(names).toContain('Login_C');
  expect(names.filter(name => !canResolve(name))).toEqual(['RegularCollectInfo_C']);

  function canResolve(name: string): boolean {
    try {
      return library.find(name)!.fields.length >= 0;
    } catch {
      return false;
    }
  }
});
