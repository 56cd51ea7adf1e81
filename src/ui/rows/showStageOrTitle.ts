import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import type { Label, Picture } from '#engine';
import type { StageInfoVO } from '#proto';
import { MovieBitmap } from '#ui/animation/MovieBitmap';

/** What a row or panel needs to show how far a player has come. */
export interface StageView {
  readonly lblStage: Label;
  /** The plate under the stage's name. */
  readonly bgStage: Picture;
  /** Stands in place of both. It is made when the first title is shown. */
  titleMovie?: MovieBitmap;
}

function titleOf(view: StageView): MovieBitmap {
  view.titleMovie ??= Object.assign(new MovieBitmap(), { alignCenter: true });
  return view.titleMovie;
}

/** Shows the title that a player wears, else his stage, or nothing for nobody. */
export function showStageOrTitle(view: StageView, record?: StageInfoVO | null, scale = 0.7): void {
  const { lblStage, bgStage } = view;
  const stage = record && !record.title ? RoleGradeConfig.getInstance().stageDic.get(record.stage) : undefined;
  lblStage.text = stage?.gradeName ?? '';
  bgStage.visible = !!stage;
  if (stage) {
    bgStage.skin = `res/icon/realm/bgLv${stage.display1}.png`;
    view.titleMovie?.stop();
    if (view.titleMovie) view.titleMovie.visible = false;
  } else if (record?.title) {
    const movie = titleOf(view);
    bgStage.parent?.addChild(movie);
    movie.move(bgStage.x + bgStage.width / 2, bgStage.y + bgStage.height / 2).scale(scale);
    movie.visible = true;
    movie.loadAtlas(`res/animation/title/title${record.title}.json`);
    movie.play();
  } else {
    view.titleMovie?.loadAtlas('');
  }
}
