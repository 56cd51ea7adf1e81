/*
 * Lays out the animation screen as captioned bands from top to bottom. The movies at the top play
 * by themselves and need no further code. The bone movies and the boxes 'sheets', 'pool' and
 * 'bodies' carry names, which become the fields through which the subclass plays or fills them, so
 * a name changed here has to change there too.
 */
import { box, image, label, layout } from '#engine';
import { movieBitmap, movieBone } from '#ui/animation/parts';
import { captionsAt } from './sheet';

const caption = captionsAt(64);

/**
 * The name may contain a folder: 'item/item5' is read from res/animation/item/item5.json.
 */
const movie = (name: string, x: number) =>
  movieBitmap('', { source: `res/animation/${name}.json`, x, y: 210, autoPlay: true, alignCenter: true });

/** Movies, effects and bodies in motion. */
export class MovieGalleryUI extends layout(
  { width: 720, height: 1280 },
  image('bg', { skin: 'common/img_panelDi.png', sizeGrid: '322,82,35,91', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_title', { text: '动画与角色', font: 'KaiTi', fontSize: 36, color: '#f7e6b5', centerX: 0, y: 32 }),

  caption('图集动画', 106),
  movie('clickEff1', 120),
  movie('fighting', 270),
  movie('item/item5', 420),
  movie('title/title1', 580),

  caption('骨骼动画', 300),
  movieBone('bone_loop', { source: 'res/atlas/eff/1001.skel', x: 130, y: 440 }),
  movieBone('bone_fast', { source: 'res/atlas/eff/1002.skel', x: 290, y: 440, playSpeed: 3 }),
  movieBone('bone_treasure', { source: 'res/animation/faBao/101.skel', x: 450, y: 440 }),
  movieBone('bone_still', { source: 'res/atlas/hum/horse/3001.skel', x: 590, y: 470 }),

  caption('八方向特效', 496),
  box('sheets', { y: 580 }),
  caption('绘制池', 650),
  box('pool', { y: 710 }),
  caption('角色', 750),
  box('bodies'),
) {}
