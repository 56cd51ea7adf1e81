import { ObjectPool } from '#core/objects/ObjectPool';
import type { RunScope } from '#core/schedule/RunScope';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { type DisplayNode, eases, Picture } from '#engine';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';
import type { HuntAnimal } from './HuntAnimal';
import { showFor } from './showFor';

const MISSES = 'modules.hunt.view.game.miss';
const KILLS = 'modules.hunt.view.game.kill';
const RISE_MS = 500;
const ICON = 50;

/** What floats up from prey that an arrow has missed or killed. */
export class HuntMarks {
  constructor(private readonly layer: DisplayNode) {}

  showMiss(run: RunScope, { place, pictureHeight }: HuntAnimal): void {
    const mark = Object.assign(ObjectPool.getObject(Picture, MISSES), { skin: 'huntGame/miss.png', anchorX: 0.5 });
    this.#float(run, mark.move(place.x, place.y - 0.7 * pictureHeight), MISSES, 50);
  }

  showKill(run: RunScope, { kind, place, pictureHeight }: HuntAnimal): void {
    const furs = kind.rew ? ItemConfig.getInstance().getItemVoByStr(kind.rew).num : 0;
    const text = furs
      ? `${HtmlUtil.image('huntGame/imgPi.png', ICON, ICON)}x${furs}`
      : HtmlUtil.image('huntGame/imgRou.png', ICON, ICON);
    const mark = Object.assign(ObjectPool.getObject(MHTMLDivElement, KILLS), {
      color: '#00ff00',
      stroke: 3,
      strokeColor: '#0e3a1a',
      text,
    });
    this.#float(run, mark.move(place.x - 40, place.y - pictureHeight), KILLS, 60);
  }

  #float(run: RunScope, mark: DisplayNode, pool: string, rise: number): void {
    run.tween(mark, { y: mark.y - rise }, RISE_MS, {
      ease: eases.Linear.easeNone,
      complete: showFor(run, this.layer, mark, pool),
    });
  }
}
