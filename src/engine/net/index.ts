export { ByteBuffer } from './ByteBuffer';
export { HttpFailure, type HttpOptions, httpRequest } from './httpRequest';
export { parseXml } from './parseXml';
export { Socket, type SocketLink } from './Socket';
export { XmlComment, XmlElement } from './XmlElement';
