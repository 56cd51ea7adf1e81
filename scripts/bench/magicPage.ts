// Runs in the page that magic.ts opens.
import { FrameManager } from '#core/schedule/FrameManager';
import { loadFonts, pageFonts, startEngine } from '#engine';
import { StagedScene } from '#tools/StagedScene';
import { cast } from '#world/magic/headless';
import { frameTime } from './frameTime';

/** One for each caster, each of another type. */
const SKILLS = [1011, 1012, 1013, 2012, 2013, 3013, 5005, 5006, 5011, 5012];
const MONSTER = 1001;
const GAP_MS = 1000;
/** The first plays load their pictures. */
const WARM_FRAMES = 120;
const FRAMES = 240;

/** Gives what plays a skill whenever it is due. The casters take turns within each second. */
function addCaster(staged: StagedScene, skillId: number, index: number): () => void {
  const y = 500 + 70 * index;
  const caster = staged.addPlayer({ x: -200, y });
  const target = staged.addMonster(MONSTER, { x: 200, y });
  const life = target.liveVO!.hp;
  let due = FrameManager.currentTimer + (GAP_MS * index) / SKILLS.length;
  return () => {
    if (FrameManager.currentTimer < due) return;
    due += GAP_MS;
    target.liveVO!.hp = life;
    cast(skillId, caster, [target]);
  };
}

export async function measure(): Promise<number> {
  await startEngine({ parent: document.body });
  await loadFonts(pageFonts('/fonts/'));
  const staged = await StagedScene.open();
  await staged.openFight();
  const casters = SKILLS.map((skillId, index) => addCaster(staged, skillId, index));
  const play = () => {
    for (const playIfDue of casters) playIfDue();
  };
  await frameTime(WARM_FRAMES, play);
  return frameTime(FRAMES, play);
}
