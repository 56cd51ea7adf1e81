export { ElementList } from './ElementList';
export { HtmlTool } from './HtmlTool';
export { PreviewCloth } from './PreviewCloth';
export { PreviewProps } from './PreviewProps';
