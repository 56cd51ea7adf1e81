import type { LoadItem } from '#core/resources/LoadItem';
import { LoadPriority } from '#core/resources/LoadPriority';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { wqResManager } from '#core/resources/wqResManager';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import type { MapMode } from '#data/map/MapMode';
import { textures } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import { minimapOf } from './ground';

/** The music of the maps, and the small picture that stands in for tiles which have not come yet. */
export class Ambience {
  minimapUrl = '';
  preMusicUrl = '';

  /** A map without music ends that of the last one. */
  playMusic(map: MapMode | undefined): void {
    const name = map?.BGM ?? '';
    if (this.preMusicUrl && this.preMusicUrl !== name) SoundPlayer.stopMusic();
    this.preMusicUrl = name;
    if (name) SoundPlayer.playMusic(name);
  }

  /** One is held at a time. A map that is made anew needs it again. */
  onLoadMiniMap(): void {
    const map = MapManager.getInstance().getMapMode(GameData.roleVO.mapId);
    if (!map) return;
    const url = minimapOf(map);
    if (url !== this.minimapUrl) wqResManager.instance.remove(this.minimapUrl);
    this.minimapUrl = url;
    wqResManager.instance.add(url, 'image', LoadPriority.MIN_MAP, this.onMiniMapLoaded, this);
  }

  onMiniMapLoaded({ url }: LoadItem): void {
    LayerManager.scene?.sceneBG.setMinMapBmd(textures.find(url));
  }
}
