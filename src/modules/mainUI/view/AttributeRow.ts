import { GameData } from '#data/GameData';
import { AttrConfig, type AttrDefinition } from '#data/roles/AttrConfig';
import { LayoutUtil } from '#ui/layers/LayoutUtil';
import { AttrRender } from '#ui/rows/AttrRender';
import type { MainUIViewUI } from './ui/MainUIViewUI';

const BASE = 1;
const WIDTH = 146;
const GAP = 8;
const FONT_SIZE = 20;

const baseAttributes = () =>
  AttrConfig.roleAttrWin
    .flatMap(({ id }) => AttrConfig.getAttrCfg(id) ?? [])
    .filter(({ type }) => Number(type) === BASE);

/** The base attributes on the main screen. One that changes shows an arrow for a while. */
export class AttributeRow {
  readonly #lines = new Map<string, AttrRender>();

  constructor(private readonly view: MainUIViewUI) {}

  show(withArrows: boolean): void {
    for (const attribute of baseAttributes()) this.#showLine(attribute, withArrows);
    LayoutUtil.layoutHorizontal(this.view.boxBase, GAP, 0, 'middle');
  }

  #showLine({ id, name }: AttrDefinition, withArrow: boolean): void {
    const value = Number(GameData.roleVO.getAttribute(id) ?? 0);
    const known = this.#lines.get(id);
    if (known?.currValue === value) return;
    const line = known ?? this.#addLine(id);
    line.setLinkData(`${name}:`, AttrConfig.getAttrFormat2(id, value), value, withArrow ? line.currValue : value);
  }

  #addLine(id: string): AttrRender {
    const line = Object.assign(new AttrRender(), { name: id, width: WIDTH, showTween: true });
    line.txtCurrName.fontSize = line.txtCurrValue.fontSize = FONT_SIZE;
    line.txtNextValue.visible = false;
    line.optDrawCall(this.view.txtLayer);
    this.#lines.set(id, line);
    return this.view.boxBase.addChild(line);
  }
}
