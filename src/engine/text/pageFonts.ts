import type { FontSource } from './fonts';

/** Takes the font files from the server that serves the page. */
export function pageFonts(folder = 'fonts/'): FontSource {
  return {
    async readSheet(path) {
      const answer = await fetch(folder + path);
      if (!answer.ok) throw new Error(`${path}: ${answer.status} ${answer.statusText}`);
      return answer.text();
    },
    load(path, family) {
      const face = new FontFace(family, `url("${folder}${path}")`);
      document.fonts.add(face);
      return face.load();
    },
  };
}
