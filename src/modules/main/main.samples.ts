/*
 * Opens two views with made-up input: one needs a stored value set first, the other is given two
 * roles.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { localStore } from "#framework/LocalStore";
import { openView } from "#utils/ui";

/**
 * The index spreads the values: level 120 and vip 7 for the first role, 45 and 2 for the second.
 */
const roles = ["百战老将", "江东少主"].map((role_name, at) => ({
	server_id: "3",
	user_name: "veteran",
	login_name: `veteran${at}`,
	acc_id: String(at),
	role_name,
	level: 120 - 75 * at,
	vip: 7 - 5 * at,
	power: 52_400 - 41_800 * at,
	country_id: 1 + at,
}));

export default {
	/** As to players who have read the notices. */
	MAIN_VIEW: () => {
		localStore.set("notice_key2", "notice");
		openView(V.MAIN_VIEW);
	},
	CHOOSE_ROLE_FOR_MAVO_VIEW: () =>
		openView(V.CHOOSE_ROLE_FOR_MAVO_VIEW, { roles, cb: () => {} }),
} satisfies Samples;
