/*
 * Holds the cases for maps and movement: chapters, a lift, lost tiles, camera moves and walks.
 * They act directly on the staged role, the shared map instance and global flags, and they do not
 * put the old values back.
 */
import { GameData } from '#data/GameData';
import { type FetchRequest, fetchers } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LiftMap } from '#world/map/LiftMap';
import { TileSceneMap } from '#world/map/TileSceneMap';
import type { StagedScene } from '../../StagedScene';
import type { SceneCases } from './SceneGallery';

const LAYERED_CHAPTER = 3;
const MOUNT = 1001;

const land = (chapter: number) => (staged: StagedScene) => {
  staged.goToChapter(chapter);
  staged.role.isFight = true;
};

/** The role steps on the first cell of the chain. */
function jump({ role }: StagedScene, mount: number): void {
  // The chapter on show must have at least one jump point.
  const { x, y } = GameData.mainSceneVO.jumpVOs[0]!;
  // The mount is set before the role is moved and tells its position, so the jump already starts
  // with it. A mount of 0 gives the jump on foot.
  GameData.myHorseID = mount;
  role.setFlickerPos(x, y);
  role.tellPosition();
}

/** Every other tile that is asked for from now on is lost. */
function loseTiles(): void {
  const { image } = fetchers;
  fetchers.image = (address: string, request: FetchRequest) => {
    const [, row, column] = /_r(\d+)_c(\d+)/.exec(address) ?? [];
    // Tiles whose row and column add up to an even number fail: row 2, column 4 is lost, while row
    // 2, column 3 loads. An address without such a pair gives NaN and goes to the earlier fetcher.
    return (Number(row) + Number(column)) % 2 === 0 ? Promise.reject(new Error('lost')) : image(address, request);
  };
}

/** The maps, the camera, and ways over them. */
export const mapCases: SceneCases = {
  land1: land(1),
  land2: land(2),
  land3: land(3),
  land4: land(4),
  lift(staged) {
    staged.goToChapter(LAYERED_CHAPTER);
    staged.role.setFlickerPos(26, 32);
    TileSceneMap.instance.moveField();
    // A map without a lift layer is left as it is.
    TileSceneMap.instance.getMapLayer(LiftMap)?.startLiftUp(2);
  },
  missingTiles({ role }) {
    loseTiles();
    role.setFlickerPos(26, 37);
  },
  pan({ role }) {
    // Unset before the field is moved 600 and 500 away from the role.
    TileSceneMap.instance.RSRole = undefined;
    TileSceneMap.instance.setFieldTo(role.pixx + 600, role.pixy + 500, role);
  },
  shake: ({ main }) => main.sceneBG.shake(20, 2000),
  mask: ({ main }) => main.sceneBG.showMapMask(true),
  grid({ role }) {
    GlobalFlags.showTile = GlobalFlags.showPath = true;
    role.setFlickerPos(10, 21);
    role.reachTo(10, 37);
  },
  ride: staged => jump(staged, MOUNT),
  afterimage: staged => jump(staged, 0),
};
