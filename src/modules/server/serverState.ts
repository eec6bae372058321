import { ServerStateEnum } from "#core/enum/ChannelEnum";
import type { ListedServer } from "#login/ServerList";

const { BUSY, FULLED, MAINTAIN, OPENED } = ServerStateEnum;

const STATES: Readonly<
	Record<ServerStateEnum, { readonly text: string; readonly color: string }>
> = {
	[OPENED]: { text: "流畅", color: "#7fe08a" },
	[BUSY]: { text: "繁忙", color: "#ffb45e" },
	[FULLED]: { text: "爆满", color: "#ff7a66" },
	[MAINTAIN]: { text: "维护", color: "#ab977a" },
};

/** How a server's state is told. */
export const serverState = ({ state = OPENED }: ListedServer) =>
	STATES[state] ?? STATES[OPENED];
