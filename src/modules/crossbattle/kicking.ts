/*
 * Puts a question before the kick request, escaping the name so that markup in it shows as plain
 * text, and runs the optional callback right after sending, without waiting for an answer.
 */
import type { RaidGeneral, RaidMember } from "#cache/CrossBattle";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";

/** Lets the leader send a member away, once he has confirmed. */
export function askToKick(
	{ accid, serverNameLen, serverName }: RaidMember | RaidGeneral,
	name: string,
	afterwards?: () => void,
): void {
	ask(() => ({
		question: lang("crossBattle.text25", escapeMarkup(name)),
		target: accid,
		run: () => {
			app.role.crossBattle.msg.kickMemberReq(accid, serverNameLen, serverName);
			afterwards?.();
		},
	}));
}
