/** The files of which a mini-game keeps a copy first and for good: every start needs them. */
export class LocalResConfig {
  /** What is still to be kept, the next one first. */
  saveUrls: string[] = [];
  readonly dict = new Set<string>();

  initLocalUrl(): void {
    const urls = [
      'login/res/bg.jpg',
      'login/res/atlas1/selectService.png',
      'login/res/atlas1/comp2.png',
      'res/ui/common.webp',
      'res/ui/sceneRes.png',
      'res/ui/itemRes.png',
      'res/ui/mainUI.webp',
    ];
    for (const url of urls) this.dict.add(url);
    this.add(urls);
  }

  add(urls: Iterable<string>): void {
    this.saveUrls = [...new Set([...this.saveUrls, ...urls])];
  }
}
