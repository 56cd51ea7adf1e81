import { loader, stage } from '#engine';
import { CreateRoleBase } from '#launch/CreateRoleBase';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { Countdown } from './Countdown';
import { EntryTicker } from './EntryTicker';
import { RolePreview } from './RolePreview';
import { CreateRole1UI } from './ui/CreateRole1UI';

const LEAST_WIDTH = 1280;
const MOST_WIDTH = 1640;
const COUNTDOWNTIME = 25;
const LONGEST_NAME = 14;
const MALE = 1;

/** The figure of each job. */
const FIGURES = ['1011000', '1012000', '1013000'];

/** Where a new account chooses its role. Raises "submit_name" when the player starts, or has waited too long. */
export class CreateRolePage1 extends CreateRole1UI {
  readonly #base = new CreateRoleBase();
  readonly #heads = [this.imgJob1, this.imgJob2, this.imgJob3];
  readonly #preview = this.iconJob.addChild(new RolePreview());
  readonly #countdown = new Countdown(this.timeText, () => this.#submit());
  readonly #ticker = new EntryTicker(this.boxHtml, this.htmlEnterName, () => this.#base.getRandomPlayerName());
  #name = '';
  #job = 0;

  constructor() {
    super();
    if (GameParams.debug !== 2) this.txtInput.removeSelf();
    for (const [i, head] of this.#heads.entries()) head.on('click', this, this.#changeJob, [i + 1]);
    this.btnStartGame.clickHandler = () => this.#submit();
    this.#job = this.#heads[GameParams.srole - 1] ? GameParams.srole : 1;
    this.#preview.once('shown', this, () => GameParams.isCreate && GameGlobal.writeLog(101));
    this.on('enter', this, this.#shown);
    this.on('leave', this, this.#hidden);
    GameGlobal.onDisposeCreatePage = () => this.dispose();
  }

  /** The role's name. With another one the player has the whole time again. */
  get DDName(): string {
    return this.#name;
  }
  set DDName(value: string) {
    this.#name = value;
    this.showPrompt('');
    this.#countdown.start(COUNTDOWNTIME);
  }

  get DDJob(): number {
    return this.#job;
  }

  get DDGender(): number {
    return MALE;
  }

  drawName(): void {
    this.DDName = this.#base.getRandomNickName(this.DDGender);
  }

  /** Says why the name cannot be had. */
  showPrompt(text: string): void {
    this.txtPrompt.text = text;
  }

  dispose(): void {
    const background = this.imgBg.skin;
    this.destroy();
    loader.release(background);
  }

  #shown(): void {
    stage.on('resize', this, this.#resize);
    this.#resize();
    this.#ticker.start();
    this.#changeJob(this.#job);
  }

  #hidden(): void {
    stage.off('resize', this, this.#resize);
    this.#countdown.stop();
    this.#ticker.stop();
  }

  #resize(): void {
    this.width = Math.min(Math.max(stage.width, LEAST_WIDTH), MOST_WIDTH);
    this.boxHtml.move(4 - this.x, stage.height - this.y - this.boxHtml.height);
  }

  #changeJob(job: number): void {
    this.#job = job;
    this.#heads[job - 1]!.addChild(this.imgSelect);
    this.#preview.show(`login/res/createRole1/${FIGURES[job - 1]}.skel`);
    this.drawName();
  }

  #submit(): void {
    this.#countdown.stop();
    const { txtInput } = this;
    if (txtInput.text) {
      this.#name = txtInput.text;
      txtInput.text = '';
    }
    const complaint = this.#complaint();
    this.showPrompt(complaint);
    if (complaint) GameGlobal.writeLog(201);
    else this.raise('submit_name');
  }

  #complaint(): string {
    const name = this.#base.trim(this.#name);
    if (!name) return '请输入昵称名';
    if (name.length > LONGEST_NAME) return '昵称名过长';
    return this.#base.whetherIllegal(name) ? '角色名包含敏感字符，请修改' : '';
  }
}
