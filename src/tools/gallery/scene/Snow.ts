/*
 * Adds a snowfall to the game's weathers and starts it on the main scene. The class is registered
 * and entered under key 1, and the weather layer is set, before the module is told to play 1.
 */
import { registerClasses, stage, timers } from '#engine';
import { WeatherClassTable } from '#modules/scene/WeatherClassTable';
import { type Particle, WeatherLayer } from '#modules/scene/WeatherLayer';
import { WeatherModule } from '#modules/scene/WeatherModule';
import { LayerManager } from '#ui/layers/LayerManager';
import type { StagedScene } from '../../StagedScene';

const FLAKES = { url: 'res/animation/weather/snow{0}.json', variants: 3 };

/** A weather as the game could have one. */
class Snow extends WeatherLayer {
  override total = 160;

  override start(): void {
    super.start();
    // The first flakes start at random heights, so the snow covers the stage at once.
    while (this.nodes.length < this.total) this.#addFlake(stage.height * Math.random());
    timers.frameLoop(1, this, this.#fall);
  }

  override stop(): void {
    timers.clear(this);
    this.clearAll();
  }

  #addFlake(y: number): void {
    Object.assign(this.newNode(FLAKES.url, FLAKES.variants), { x: stage.width * Math.random(), y }).play();
  }

  #fall(): void {
    // Walks over a copy, because a flake that reaches the bottom is removed and replaced in the
    // list during the loop.
    for (const flake of [...this.nodes]) this.#move(flake);
  }

  #move(flake: Particle): void {
    flake.y += flake.downSpeed * this.moveSpeed;
    if (flake.y < stage.height) return;
    this.clearOne(flake);
    // The new flake enters from above the upper edge, which keeps the number steady.
    this.#addFlake(-40);
  }
}

export function startSnow({ main }: StagedScene): void {
  registerClasses({ Snow });
  WeatherClassTable.weatherClass.set('1', 'Snow');
  LayerManager.weather = main.weather;
  WeatherModule.getInstance().play(1);
}
