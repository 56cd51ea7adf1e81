import { jsonLines } from './library';

type Texts = Readonly<Record<number, string>>;

/** Rows of the table "Languages". */
export function languageRows(texts: Texts): { id: number; msg: string }[] {
  return Object.entries(texts).map(([id, msg]) => ({ id: Number(id), msg }));
}

/** The client's own language file, "res/config/language.xml". The table goes before it. */
export function languageFile(texts: Texts): string {
  return jsonLines(languageRows(texts));
}
