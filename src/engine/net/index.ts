export { ByteBuffer } from './ByteBuffer';
export { type HttpCall, HttpFailure, type HttpOptions, type HttpReply, http, httpRequest } from './httpRequest';
export { parseXml } from './parseXml';
export { Socket, type SocketLink } from './Socket';
export { XmlComment, XmlElement } from './XmlElement';
