import { GongFaConfig } from '#data/growth/GongFaConfig';
import { ReportManager } from '#modules/report/ReportManager';
import type { GongFa_C, GongFaAct_C, GongFaReplace_C, Practice_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { ManualEvent, type Techniques } from './jianFaRules';
import type { JianFaView } from './view/JianFaView';
import { JianFaWindow } from './view/JianFaWindow';

const UNPRACTISED = { lv: 0, exp1: 0, exp2: 0, percent: 0, stageLv: 0 };

/** The techniques: manuals to learn, and a line to practise. It asks the server for them at every opening. */
export class JianFaModule extends BaseModule<JianFaWindow> {
  msg: Techniques | undefined;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/GongFa.proto', 'res/ui/jianFa.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_GONGFA, FunctionUIConst.UI_GONGFA);
  }

  protected override onActive(): void {
    this.moduleUI ??= new JianFaWindow(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.GongFa_C, this.onGongFa_C);
    this.addSocketListener(Cmd.Practice_C, this.onPractice_C);
    this.addSocketListener(Cmd.GongFaAct_C, this.onGongFaAct_C);
    this.addSocketListener(Cmd.GongFaReplace_C, this.onGongFaReplace_C);
    this.addMessageListener(ModuleCommand.JIAN_FA_CHANGE_CLICK, this.onGongFaReplace_S);
    this.addMessageListener(ManualEvent.LEARN, this.onGongFaAct_S);
    this.keepFresh(this.onGongFa_S);
  }

  onGongFa_S(): void {
    this.askFor({}, Cmd.GongFa_S);
  }

  /** With 0 and 0 it asks for the breakthrough. */
  onPractice_S(id: number, num: number): void {
    this.sendOnce({ id, num }, Cmd.Practice_S, Cmd.Practice_C);
  }

  onGongFaAct_S(id: number): void {
    this.sendOnce({ id }, Cmd.GongFaAct_S, Cmd.GongFaAct_C);
  }

  onGongFaReplace_S(type: number): void {
    this.#view.hideChangePanel();
    this.sendSocketMessage({ type }, Cmd.GongFaReplace_S);
  }

  private onGongFa_C({ GongFa, GongFaAttr, attrs }: GongFa_C): void {
    this.msg = { type: GongFa?.type ?? 0, learned: new Set(GongFa?.GongFa), line: GongFaAttr ?? UNPRACTISED, attrs };
    this.#view.showInfo(this.msg);
  }

  private onPractice_C({ exp, GongFaAttr: line, attrs }: Practice_C): void {
    const { msg } = this;
    if (!msg || !line) return;
    const hasRisen = line.lv !== msg.line.lv || line.stageLv !== msg.line.stageLv;
    Object.assign(msg, { line, attrs });
    this.#view.onLwBack(exp, hasRisen);
    const learned = GongFaConfig.getInstance().manuals.filter(({ id }) => msg.learned.has(id));
    const gongfa_color = Math.max(0, ...learned.map(({ quality }) => quality));
    ReportManager.event('gongfa_levelup', { gongfa_level: line.lv, gongfa_color });
  }

  private onGongFaAct_C({ id, attrs }: GongFaAct_C): void {
    if (!this.msg) return;
    this.msg.learned.add(id);
    this.msg.attrs = attrs;
    this.#view._list.startOver();
    this.#view.showInfo(this.msg);
    this.#view.celebrate(id);
  }

  private onGongFaReplace_C({ type }: GongFaReplace_C): void {
    if (!this.msg) return;
    this.msg.type = type;
    this.#view.showInfo(this.msg);
  }

  get #view(): JianFaView {
    return this.moduleUI!.panelView;
  }
}
