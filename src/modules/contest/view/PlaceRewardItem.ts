import { PlaceRewardItemUI } from './ui/PlaceRewardItemUI';

/** A line of the rewards of a ranking. */
export class PlaceRewardItem extends PlaceRewardItemUI {
  protected override onData(): void {
    const { places, medalsForRanges = false, emblem = '', words = '', items } = this.dataSource;
    this.place.visible = places !== undefined;
    this.place.medalsForRanges = medalsForRanges;
    this.place.show(places ?? 0);
    this.icon.skin = emblem;
    this.lblRank.text = words;
    this.itemGrid.dataSource = items;
  }
}
