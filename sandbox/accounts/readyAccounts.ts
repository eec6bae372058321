import {
	ELDER,
	type ReadyRole,
	SUITOR,
	VETERAN,
} from "#sandbox/server/readyRoles";
import type { KnownRole } from "./AccountBook";

interface ReadyAccount {
	/** Always the same, so that pages which remember the account find it again in a new world. */
	readonly uid: string;
	readonly name: string;
	readonly password: string;
	/** By server id. Of several the player chooses at every log-in. */
	readonly roles: Readonly<
		Record<string, readonly [ReadyRole, ...ReadyRole[]]>
	>;
}

/**
 * Accounts that are there from the start. Newcomers are offered server 53,
 * where `elder` has no role: it would end all stages of that world.
 */
export const readyAccounts: readonly ReadyAccount[] = [
	{ uid: "1", name: "player", password: "player", roles: {} },
	{
		uid: "2",
		name: "veteran",
		password: "veteran",
		roles: {
			"1": [VETERAN],
			// A week older, so that he has the wheel while the others have the box.
			"3": [
				{ ...VETERAN, daysOld: 7 },
				{ ...VETERAN, name: "江东少主", level: 45, country: 2 },
			],
			"53": [VETERAN],
		},
	},
	{
		uid: "3",
		name: "elder",
		password: "elder",
		roles: { "3": [ELDER, SUITOR], "5": [ELDER] },
	},
	{
		uid: "4",
		name: "comrade",
		password: "comrade",
		// Meets the elder, for what two players do together.
		roles: { "5": [{ ...ELDER, name: "生死之交" }] },
	},
];

/** VIP level and power at the first log-in, which players see when they choose among their roles. */
const STANDINGS: Readonly<Record<string, readonly [number, number]>> = {
	百战老将: [7, 15_565],
	江东少主: [7, 4373],
	三朝元老: [10, 91_858],
	洛阳公子: [0, 28_906],
	生死之交: [10, 91_858],
};

/** What the account services know of the account's roles. */
export function knownRoles({
	name: owner,
	roles,
}: ReadyAccount): Record<string, KnownRole[]> {
	return Object.fromEntries(
		Object.entries(roles).map(([server, ready]) => [
			server,
			ready.map(({ name, level, country }, place) => {
				const [vip = 0, power = 0] = STANDINGS[name] ?? [];
				return {
					login_name: `${owner}@${server}.${place + 1}`,
					acc_id: "",
					role_name: name,
					level,
					country_id: country,
					vip,
					power,
				};
			}),
		]),
	);
}
