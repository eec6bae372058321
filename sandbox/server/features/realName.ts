import { FcmResult } from "#core/enum/FcmEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";

const ADULT = 18;
/** An identity number: region, date of birth, a count, and a digit that proves the others. */
const IDENTITY = /^\d{6}(\d{4})(\d\d)(\d\d)\d{3}[\dX]$/;
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
const PROOFS = "10X98765432";
const NAME = /^\p{Script=Han}[\p{Script=Han}·]{1,29}$/u;

/** Whether the player's name is known. Nobody has to tell it here unless a gift code has made the server forget it; who does is checked as the law asks. */
export const realName = new Feature("realName", {
	fresh: () => ({ result: FcmResult.VERIFY_OK as FcmResult }),
});

realName.onArrival((role) => statusOf(role));

realName.code("NAME", (game) => {
	for (const role of game.players) {
		realName.of(role).result = FcmResult.UN_VERIFY;
		role.sendAll(statusOf(role));
	}
});

realName.on(P.C_2_S_EXTERNAL_ACCOUNT_FCM_INFO, (role) => statusOf(role));

realName.on(P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM, (role, { name, id_number }) => {
	realName.of(role).result = check(name, id_number);
	return statusOf(role);
});

/** Of an account whose role isn't known yet, nobody asks for a name either. */
export function statusOf(role?: Role) {
	const result = role ? realName.of(role).result : FcmResult.VERIFY_OK;
	return reply(P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM, {
		result,
		addtimes: 0,
	});
}

function check(name: string, id: string): FcmResult {
	const [, year, month, day] = IDENTITY.exec(id) ?? [];
	const sum = WEIGHTS.reduce((total, w, i) => total + w * Number(id[i]), 0);
	if (!NAME.test(name) || !year || PROOFS[sum % 11] !== id[17])
		return FcmResult.VERIFY_FAIL;
	const grownUp = new Date(
		Number(year) + ADULT,
		Number(month) - 1,
		Number(day),
	);
	return grownUp <= clock.date ? FcmResult.VERIFY_OK : FcmResult.UNDER_AGE;
}
