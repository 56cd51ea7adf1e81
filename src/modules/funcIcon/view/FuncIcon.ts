import { DispatchManager } from '#core/schedule/DispatchManager';
import { openById } from '#data/openById';
import type { FuncIconConfigVO } from '#data/progress/FuncIconConfigVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Box, Picture } from '#engine';
import { GameParams } from '#launch/GameParams';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { HOST_SERVICES } from '../hostServices';

/** The cell of an icon. */
export const FuncIconSize = { ICON_WIDTH: 110, ICON_HEIGHT: 92 } as const;

/** Values of `effectStatus`. */
const RING_SHOWN = 1;
const WITH_RING = [RING_SHOWN, 2, 4];
const RING_FRAME_MS = 80;
const RING_LIFT = 4;

/** An icon that is not in the atlas of the main screen. */
export const iconFile = (name: string | number) => `res/icon/funcIcon/icon_${name}.png`;

function fileOf({ id, isPlatForm }: FuncIconConfigVO): string | undefined {
  if (isPlatForm) return iconFile(`${GameParams.platform}_${id}`);
  if (id !== FunctionConst.FUNCTION_OPEN_SERVER_ACTIVITY2) return undefined;
  return iconFile(FuncOpenManager.getInstance().activeIconDic.get(id)?.resourceId ?? id);
}

/** The way into a function from the bar of the main screen. */
export class FuncIcon extends Box {
  readonly image = this.addChild(Object.assign(new Picture(), { left: 0, bottom: 0 }));
  #record: FuncIconConfigVO | undefined;
  #ring: MovieBitmap | undefined;

  constructor(readonly functionId: number) {
    super();
    this.name = `icon${functionId}`;
    this.size(FuncIconSize.ICON_WIDTH, FuncIconSize.ICON_HEIGHT);
    this.image.on('loaded', this, this.#placeRing);
    this.on('click', this, this.#follow);
    this.on('over', this, this.#tell, [ModuleCommand.SHOW_FUNC_ICON_TIPS]);
    this.on('out', this, this.#tell, [ModuleCommand.HIDE_FUNC_ICON_TIPS]);
  }

  get record(): FuncIconConfigVO | undefined {
    return this.#record;
  }

  get isHighlighted(): boolean {
    return !!this.#ring?.visible;
  }

  show(record: FuncIconConfigVO): void {
    this.#record = record;
    const file = fileOf(record);
    this.image.skin = file ?? `${record.iconPath}${record.id}.png`;
    this.image.width = file ? this.width : undefined;
    this.image.height = file ? this.height : undefined;
    this.tooltip = record.tipsText || null;
    this.delayInitView();
  }

  /** Shows the ring that the record asks for, or with `force` in any case. */
  delayInitView(force = false): void {
    const status = this.#record?.effectStatus ?? 0;
    if (!force && !WITH_RING.includes(status)) return;
    this.#ring ??= this.addChild(Object.assign(new MovieBitmap(), { alignCenter: true, rateGapTime: RING_FRAME_MS }));
    this.#ring.dataProvider = SharedTextures.funcIconCircle;
    this.#placeRing();
    this.hideEffect(!force && status !== RING_SHOWN);
  }

  hideEffect(hide: boolean): void {
    if (!this.#ring) return;
    this.#ring.visible = !hide;
    if (hide) this.#ring.stop();
    else this.#ring.play();
  }

  #placeRing(): void {
    const { x, y, width, height } = this.image;
    const [middleX, middleY] = [x + (width >> 1), y + (height >> 1) - RING_LIFT];
    this.#ring?.move(middleX > 0 ? middleX : this.width / 2, middleY > 0 ? middleY : this.height / 2);
  }

  #follow(): void {
    if (!this.#record) return;
    const id = this.functionId;
    const service = HOST_SERVICES[id];
    if (service) service();
    else if (id === FunctionConst.FUNCTION_DYNAMIC_ICON) this.#tell(ModuleCommand.DYNAMIC_ICON_CLICK);
    else if (FuncOpenManager.getInstance().getSecConfigByIconId(id).length) this.#tell(ModuleCommand.OPEN_SEC_ICON);
    else openById(this.#record.windID);
    this.#tell(ModuleCommand.HIDE_FUNC_ICON_TIPS);
  }

  #tell(event: string): void {
    DispatchManager.dispatchEventN(event, this);
  }
}
