/*
 * Gives the word and colour with which a server's state is shown. A missing state counts as
 * opened, and a value outside the table falls back to the same entry, so a caller gets a text and
 * a colour either way.
 */
import { ServerStateEnum } from "#core/enum/ChannelEnum";
import { colors } from "#core/look/colors";
import type { ListedServer } from "#login/ServerList";

const { BUSY, FULLED, MAINTAIN, OPENED } = ServerStateEnum;

const STATES: Readonly<
	Record<ServerStateEnum, { readonly text: string; readonly color: string }>
> = {
	[OPENED]: { text: "流畅", color: colors.gain },
	[BUSY]: { text: "繁忙", color: "#ffb45e" },
	[FULLED]: { text: "爆满", color: colors.shortage },
	[MAINTAIN]: { text: "维护", color: colors.quiet },
};

/** How a server's state is told. */
export const serverState = ({ state = OPENED }: ListedServer) =>
	STATES[state] ?? STATES[OPENED];
