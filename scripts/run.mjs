// Runs the project's commands. Works on a fresh clone: what is missing is brought first.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
// Where no kind of long data is named, the first is meant.
process.argv = process.argv.map(word => (word === '--long' ? '--long=many' : word));
const [command, ...args] = process.argv.slice(2);

function run(program, words, options = {}) {
  const { status, error } = spawnSync(program, words, { cwd: root, stdio: 'inherit', ...options });
  if (error) throw error;
  if (status !== 0) process.exit(status ?? 1);
}

const tool = (name, ...words) => run(process.execPath, [join(root, 'node_modules', ...name.split('/')), ...words]);
const script = (file, ...words) => run(process.execPath, ['--import', 'tsx', join(root, file), ...words]);

/** Installs the packages when they are missing or not those of the lock file. */
function bringPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  const mark = join(root, 'node_modules/.installed');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  run('npm', ['ci', '--ignore-scripts', '--no-audit', '--no-fund'], { shell: process.platform === 'win32' });
  writeFileSync(mark, wanted);
}

const lint = (...words) => tool('@biomejs/biome/bin/biome', ...words);

/** Builds the pages for developers and the script that pictures them. The folder lasts as long as this process. */
async function buildShot() {
  const { build } = await import('vite');
  const cache = join(root, '.cache');
  mkdirSync(cache, { recursive: true });
  const folder = mkdtempSync(join(cache, 'shot-'));
  process.on('exit', () => rmSync(folder, { recursive: true }));

  const common = { root, configFile: false, logLevel: 'error' };
  const output = { minify: false, emptyOutDir: false };
  const pages = { ...output, outDir: join(folder, 'pages'), rollupOptions: { input: ['dev.html', 'play.html'] } };
  const shot = { ...output, outDir: folder, ssr: 'scripts/shot.ts' };
  const noExternal = ['pixi.js', '@esotericsoftware/spine-core'];
  await Promise.all([build({ ...common, build: pages }), build({ ...common, build: shot, ssr: { noExternal } })]);
  return join(folder, 'shot.js');
}

const commands = {
  async start() {
    if (args.includes('--release') && !existsSync(join(root, 'dist/index.html'))) commands.build();
    // Loaded before TypeScript's loader, which would go through all of it.
    await import('vite');
    const { register } = await import('tsx/esm/api');
    register();
    await import('../local/main.ts');
  },
  check() {
    tool('typescript/bin/tsc');
    lint('ci', '--error-on-warnings');
    script('scripts/imports.ts');
  },
  test() {
    if (args.length) return tool('vitest/vitest.mjs', 'run', ...args);
    commands.check();
    script('scripts/browser.ts');
    // The browser plays the release, not the source.
    commands.build();
    tool('vitest/vitest.mjs', 'run');
  },
  tour() {
    const { values, positionals } = parseArgs({
      args,
      allowPositionals: true,
      options: { long: { type: 'string' } },
    });
    process.env.TOUR = positionals.join();
    const reporter = ['--reporter', 'verbose'];
    if (!values.long) tool('vitest/vitest.mjs', 'run', 'src/tools/tour/tour', ...reporter);
    else {
      process.env.LONG = values.long;
      tool('vitest/vitest.mjs', 'run', 'src/tools/tour/long/leg1', '--reporter', 'dot');
    }
  },
  build: () => script('scripts/build.ts'),
  bench: () => script('scripts/bench.ts', ...args),
  art: () => script('scripts/art.ts', ...args),
  shot: async () => run(process.execPath, [await buildShot(), ...args]),
  format: () => lint('check', '--write', ...args),
};

if (!Object.hasOwn(commands, command)) {
  console.error(`Usage: npm run ${Object.keys(commands).join(' | ')}`);
  process.exit(1);
}
process.chdir(root);
bringPackages();
script('scripts/messages.ts');
await commands[command]();
