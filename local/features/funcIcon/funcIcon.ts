import type { OpenFunctionRow } from '#data/progress/openConditions';
import { disc, fill, glow, line, stroke } from '#local/art/brushes';
import { radiance } from '#local/art/effects';
import { clear, GOLD, INK, JADE } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import { title } from '#local/art/words';
import { HOUR } from '#local/Clock';
import { BAR_ICON } from '#local/content/mainScreen';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { ICON_RED_POINTS } from '#modules/funcIcon/iconRedPoints';
import { FunctionConst as F } from '#tables/FunctionConst';
import { GIFTS, icons, MORE } from './icons';

const LEVEL = 1;
const FESTIVE_SKIN = 180001;

/** A function with rules opens when any of them is met. */
function byRules(player: Player): Record<number, boolean> {
  const conditions = player.server.kinds('openConditions');
  const isMet = (row: OpenFunctionRow) => player.role.isGrown || !!conditions.get(row.type)?.(player, row);
  const open: Record<number, boolean> = {};
  for (const row of player.server.rows<OpenFunctionRow>('openFunction')) open[row.id] ||= isMet(row);
  return open;
}

function tellOfIcons(player: Player): void {
  const time = player.clock.seconds + 60;
  const activity = { funcId: F.FUNCTION_DYNAMIC_ICON, url: 'https://example.com/', time };
  player.send('FunctionOpen_C', { list: [{ id: F.FUNCTION_SLZ, iconTime: (2 * HOUR) / 1000 }] });
  player.send('PlatformActivityInfo_C', { list: [{ ...activity, redStatus: 1, roundEffect: 1, roundEffStatus: 2 }] });
  player.clock.after(1000, () => player.send('RegularUI_C', { functionId: F.FUNCTION_KFSD, resourceId: FESTIVE_SKIN }));
}

const rays: Painter = (ink, sketch) => radiance(ink, { ...sketch, time: 0, tone: GOLD });

/** Smaller than what takes the tap. */
const foldButton: Painter = (ink, { width, height }) => {
  const [x, y] = [width / 2, height / 2];
  fill(ink, disc(x, y, 27), GOLD.line);
  fill(ink, disc(x, y, 25.5), GOLD.base);
  fill(ink, disc(x, y, 23), glow(ink, [x, y - 8, 32], JADE.base, JADE.line));
  for (const tip of [x - 12, x - 1]) line(ink, `M${tip + 10} ${y - 10}l-10 10l10 10`, GOLD.light, 3.5);
};

/** A disc of jade under the good news. */
const tipGround: Painter = (ink, sketch) => {
  const [x, y] = [173, 184];
  fill(ink, disc(x, y, 132), glow(ink, [x, y, 132], JADE.base, JADE.dark, INK.line));
  stroke(ink, disc(x, y, 132), GOLD.line, 10);
  stroke(ink, disc(x, y, 132), GOLD.base, 6);
  stroke(ink, disc(x, y, 121), clear(GOLD.light, 0.6), 1.5);
  title(GOLD)(ink, { ...sketch, height: 64, text: '新功能开启' });
};

/** Which functions are open, and their icons. */
export const funcIcon: Feature = {
  icons,
  tables: { functionIconBase: [{ time: 15 }], systemUI: [] },
  keys: { openFunction: ['id', 'type'], systemUI: ['uiId'] },
  texts: { 2783: '功能 ', 2784: ' 没有配置开放条件' },
  pictures: [
    { name: 'res/ui/funcNotice/img_quan.png', paint: rays },
    { name: 'res/ui/funcNotice/img_funcBg.png', paint: tipGround },
    { name: 'mainUI/img_secIconBg.png', kind: 'tooltip', grid: '14,14,14,14', width: 80, height: 80 },
    { name: 'mainUI/btn_fun_switch.png', width: 80, height: 72, paint: foldButton },
    { name: 'mainUI/replaceWindow.jpg', kind: 'white' },
    {
      ...BAR_ICON,
      name: `res/icon/funcIcon/icon_${FESTIVE_SKIN}.png`,
      shape: 'firework-rocket',
      material: 'flame',
      text: '新春盛典',
    },
    {
      ...BAR_ICON,
      name: `res/icon/funcIcon/icon_${F.FUNCTION_OPEN_SERVER_ACTIVITY2}.png`,
      shape: 'drum',
      material: 'blood',
      text: '庆典',
    },
  ],
  redPoints: { nodes: [...ICON_RED_POINTS.values()].map(id => ({ id })) },
  openConditions: {
    [LEVEL]: ({ role, clock }, { parameter, kfDay = 0 }) => role.level >= parameter && clock.day >= kfDay,
  },
  // The platform's icon comes and goes with its activity.
  functions: player => ({ ...byRules(player), [GIFTS]: false, [MORE]: false, [F.FUNCTION_DYNAMIC_ICON]: false }),
  situations: {
    funcIconNews: {
      about: 'An icon that counts down, one of the platform, and one with a new picture',
      push: tellOfIcons,
    },
    funcIconOpened: {
      about: 'The tip of a function that has opened',
      push: player => player.send('FunctionOpen_C', { list: [{ id: F.FUNCTION_HORSE }] }),
    },
  },
};
