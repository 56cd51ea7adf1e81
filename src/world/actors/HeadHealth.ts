import { ObjectPool } from '#core/objects/ObjectPool';
import { TimerManager } from '#core/schedule/TimerManager';
import { FontImage } from '#ui/text/FontImage';
import { BloodBarMax } from '#world/overhead/BloodBarMax';
import type { Limited } from '#world/overhead/LimitNumVO';

const GATHER_MS = 100;
const DIGITS = { chars: '0123456789/', skin: 'sceneRes/font_hp.png', width: 160, align: 'center', gap: -6, x: -80 };

/** An actor's life points as they are seen over its head: in a bar, and in digits. */
export class HeadHealth {
  bar: BloodBarMax | undefined;
  digits: FontImage | undefined;
  hp = 0;
  hpmax = 0;

  /** Makes the bar unless it is there. */
  addBar(type: number, hp: number, max: number): void {
    if (this.bar) return;
    this.bar = ObjectPool.getObject(BloodBarMax);
    this.bar.setBloodBarType(type);
    this.bar.x = -(this.bar.width >> 1);
    this.set(hp, max, true);
  }

  dropBar(): void {
    TimerManager.clearTimeout(this.#show, this);
    this.bar?.dispose();
    this.bar = undefined;
  }

  showDigits(shown: boolean): void {
    if (shown) this.digits ??= Object.assign(new FontImage(), DIGITS, { text: this.#text });
    else {
      this.digits?.destroy();
      this.digits = undefined;
    }
  }

  /** Unless it is immediate, a burst of changes reaches the bar as one. */
  set(hp: number, max: number, immediate: boolean): void {
    if (!this.bar) return;
    const before = this.#text;
    this.hpmax = Math.max(1, max || 0);
    this.hp = Math.min(this.hpmax, Math.max(0, hp || 0));
    if (immediate) this.#show();
    else if (this.#text !== before) TimerManager.setTimeout(this.#show, this, GATHER_MS);
  }

  /** Without anger that part of the bar stays as it is. */
  take(life: Limited, anger: Limited | undefined): void {
    this.hp = Number(life.value);
    this.hpmax = Number(life.valueLimit);
    this.#show();
    if (anger) this.bar?.setDQVO(anger);
  }

  clear(): void {
    this.dropBar();
    this.showDigits(false);
    this.hp = this.hpmax = 0;
  }

  get #text(): string {
    return `${this.hp}/${this.hpmax}`;
  }

  #show(): void {
    this.bar?.setPerset(this.hp, this.hpmax);
    if (this.digits) this.digits.text = this.#text;
  }
}
