import { GodStoneConfig, type HangRow } from '#data/scene/GodStoneConfig';
import { Alert } from '#ui/messages/Alert';

/** Where the role hunts in a chapter. The first one stands in for one that the host's table lacks, which is told once. */
export function landOf(chapter: number): HangRow | undefined {
  const config = GodStoneConfig.getInstance();
  if (!config.knows(chapter)) {
    Alert.show(`没有第${chapter}章挂机点配置`);
    config.replaceMissing(chapter);
  }
  return config.getGuajiMode(chapter);
}
