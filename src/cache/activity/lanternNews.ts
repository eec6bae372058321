/*
 * Turns lantern messages from the server into chat lines and short notices. `onLanternNews`
 * registers the handlers: a player's wish goes to `invite`, which appends a clickable chat
 * message, while answers about helping become toasts or a warning. Names are escaped before they
 * enter markup.
 */
import type { Listen } from "#cache/Cache";
import { LaternEnum } from "#core/enum/ActivityEnum";
import { ChatMsgType as Channel, InviteType } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { toast, warn } from "#utils/ui";

const COLOR = "#00FFB4";
/** After so many helps a day the thanks read differently. */
const MANY_HELPS = 5;
/** Anything else could break out of the link. */
const SERVER_ID = /^[\w.-]*$/;

/** Shows what other players do about lantern wishes. */
export function onLanternNews(on: Listen): void {
	on(P.S_2_C_LATERN_PLAYER_INFO, invite);
	on(P.S_2_C_LATERN_ASSIST, ({ ret, assist_num }) => {
		if (ret !== 0) warn(lang("lantern.new.tip.title.3"));
		else
			toast(
				assist_num <= MANY_HELPS ? lang("bug.other39") : lang("bug.other40"),
			);
	});
	on(P.S_2_C_LATERN_ASSIST_PlAYER_INFO, ({ name }) => {
		// The role's own name is skipped, so players get no toast about themselves.
		if (name === app.role.accName) return;
		// The replacement is a function because `replace` would interpret patterns such as `$&` in
		// a plain string, and a name may contain them.
		toast(lang("bug.other46").replace("{0}", () => escapeMarkup(name)));
	});
}

function invite({
	wish_type,
	acc_id,
	server_id,
	name,
}: ReceivedRecord<typeof P.S_2_C_LATERN_PLAYER_INFO>): void {
	if (!app.staticData.isLoaded || !SERVER_ID.test(server_id)) return;
	const wish =
		wish_type === LaternEnum.SENIOR
			? lang("lantern.new.tip.title.1")
			: lang("latern.info16");
	// The fields are joined by commas, which `SERVER_ID` doesn't admit, so the server's id can't
	// add a field.
	const fields = [InviteType.LATERN, acc_id, server_id].join(",");
	const link = `<on click="_chatItemClick" param="${fields}">${lang("latern.info18")}</on>`;
	app.role.chatMgr.appendMsg({
		msg_type: Channel.CHAT_ALL,
		playerNameLen: 0,
		s_content: `<color=${COLOR}>${escapeMarkup(name)}</c>${wish}<color=${COLOR}>${link}</c>`,
	});
	events.emit(EventEnum.ON_CHAT_MESSAGE, undefined);
}
