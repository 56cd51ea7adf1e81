import type { BenchRow } from './bench/BenchRow';

const benches: Record<string, () => Promise<{ run(): Promise<BenchRow[]> }>> = {
  display: () => import('./bench/display'),
  controls: () => import('./bench/controls'),
  codec: () => import('./bench/codec'),
  markup: () => import('./bench/markup'),
  schedule: () => import('./bench/schedule'),
  tester: () => import('./bench/tester'),
  library: () => import('./bench/library'),
  link: () => import('./bench/link'),
  items: () => import('./bench/items'),
  bag: () => import('./bench/bag'),
  cells: () => import('./bench/cells'),
  movies: () => import('./bench/movies'),
  scene: () => import('./bench/scene'),
  magic: () => import('./bench/magic'),
  forge: () => import('./bench/forge'),
  ladder: () => import('./bench/ladder'),
  hunt: () => import('./bench/hunt'),
  hud: () => import('./bench/hud'),
  idle: () => import('./bench/idle'),
  paths: () => import('./bench/paths'),
  monkey: () => import('./bench/monkey'),
  long: () => import('./bench/long'),
  login: () => import('./bench/login'),
  start: () => import('./bench/start'),
  windows: () => import('./bench/windows'),
};

const chosen = process.argv.slice(2);
for (const [name, load] of Object.entries(benches)) {
  if (chosen.length && !chosen.includes(name)) continue;
  for (const row of await (await load()).run()) {
    const holds = row.value <= row.limit;
    if (!holds) process.exitCode = 1;
    const mark = holds ? ' ' : '!';
    console.log(`${mark} ${row.value.toFixed(2).padStart(8)} ${row.unit} (at most ${row.limit}): ${row.name}`);
  }
}
process.exit();
