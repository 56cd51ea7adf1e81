import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import { SettingManager } from '#data/SettingManager';
import { classNamed } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { WeatherClassTable } from './WeatherClassTable';
import type { WeatherLayer } from './WeatherLayer';

const ATLAS = 'res/ui/weather.json';
const LOAD_AFTER_MS = 1000;

/** Decides which weather is shown over the scene. */
export class WeatherModule extends BaseModule {
  currWeather: WeatherLayer | undefined;

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.Weather_Change, this.play);
    this.addMessageListener(ModuleCommand.SET_WEATHER_HIDE, this.onWeatherSetChange);
  }

  /** Nobody waits for the weather: a loading circle would only take the player's clicks. */
  protected override onInit(): void {
    this.isShowLoadBar = false;
  }

  /** Shows a weather in place of the present one; without an id, none. */
  play(id?: string | number): void {
    if (SettingManager.hideWeather) return;
    if (this.isLoaded) this.#change(id);
    else if (!this.isLoading) this.startLoadModule(ATLAS, this.play, [id]);
  }

  /** Shows the weather of the role's map. */
  onChangeWeather(): void {
    this.clear();
    if (SettingManager.hideWeather) return;
    if (this.isLoaded) this.#change(MapManager.getInstance().getMapMode(GameData.roleVO.mapId)?.weather);
    else if (!this.isLoading) TimerManager.setTimeout(this.#loadForMap, this, LOAD_AFTER_MS);
  }

  onWeatherSetChange(): void {
    this.onChangeWeather();
  }

  clear(): void {
    this.currWeather?.dispose();
    this.currWeather = undefined;
  }

  #loadForMap(): void {
    this.startLoadModule(ATLAS, this.onChangeWeather);
  }

  #change(id: string | number | undefined): void {
    this.clear();
    if (!id) return;
    const name = WeatherClassTable.weatherClass.get(`${id}`);
    const Weather = name ? classNamed<new () => WeatherLayer>(name) : undefined;
    GlobalFlags.currWeatherId = Weather ? Number(id) : 0;
    this.currWeather = Weather && new Weather();
    this.currWeather?.start();
  }
}
