import { ServerItemView } from "./ServerItemView";

/** The server that the player used last. */
export class ServerItemView2 extends ServerItemView {}
