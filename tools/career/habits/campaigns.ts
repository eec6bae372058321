/*
 * Fights the foes of the campaigns on behalf of the player. Both habits judge a request by what it
 * changes in the role, its orders and its count of wins, and not by the answer. Lost fights are
 * kept in the player's defeats, which steer conquer to other foes until the army is stronger.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { attacksLeft } from "#sandbox/server/features/campaigns/fights";
import {
	allCampaigns,
	type CampaignRow,
	type Foe,
	mainLineOf,
} from "#sandbox/server/features/campaigns/maps";
import {
	campaigns,
	hasBeaten,
} from "#sandbox/server/features/campaigns/progress";
import { waitOf } from "#sandbox/server/features/coolDowns";
import type { Role } from "#sandbox/server/Role";
import { hasLost, noteOutcome, type Player } from "../Player";
import type { Habit } from "./Habit";

const A_SWEEP = 10;
/** Orders that stay for foes who still stand. */
const SAVED_ORDERS = 40;

interface Target {
	readonly campaign: CampaignRow;
	readonly foe: Foe;
}

/** The first foe of each open campaign who still stands. */
export function nextFoes(role: Role): Target[] {
	const { opened } = campaigns.of(role);
	return allCampaigns()
		.filter(({ ident }) => opened.includes(ident))
		.flatMap((row) => {
			// A campaign whose main line is beaten throughout gives no target.
			const foe = mainLineOf(row).find(({ ident }) => !hasBeaten(role, ident));
			return foe ? [{ campaign: row, foe }] : [];
		});
}

/**
 * The key under which defeats are noted and looked up, so both must use it.
 */
const nameOf = ({ ident }: Foe) => `foe ${ident}`;

/** Whether the fight took place. */
function attack(player: Player, { campaign, foe }: Target): boolean {
	const { role, ask } = player;
	// Read before asking, since ask returns only after the world has settled.
	const orders = role.amount(Kind.ORDERS);
	const wins = role.count("win a fight");
	ask(P.C_2_S_REQUEST_BATTLE_PVE, {
		battle_type: 0,
		instance_id: campaign.ident,
		npc_id: foe.ident,
		is_force_atk: 1,
		is_show: 0,
	});
	// No orders spent means no fight, so no defeat is noted.
	if (role.amount(Kind.ORDERS) === orders) return false;
	noteOutcome(player, nameOf(foe), role.count("win a fight") > wins);
	return true;
}

/** Goes on in every campaign until the army rests or loses. */
export const conquer: Habit = (player) => {
	const { role } = player;
	for (;;) {
		// Looked up anew each time, as a win brings up the next foe. After a loss at power 1000
		// the foe is passed over up to 1030, and another campaign's foe may follow.
		const target = nextFoes(role).find(
			({ foe }) => !hasLost(player, nameOf(foe)),
		);
		if (!target || waitOf(role, "fight_time")) return;
		// A refused fight would leave the same target in place, so going on would never end.
		if (!attack(player, target)) return;
	}
};

/** Spends the rest of the orders on the strongest beaten foe. */
export const sweep: Habit = ({ role, ask }) => {
	const beaten = allCampaigns()
		.flatMap((row) => mainLineOf(row).map((foe) => ({ campaign: row, foe })))
		.filter(
			({ foe }) =>
				hasBeaten(role, foe.ident) &&
				!foe.sweepType &&
				attacksLeft(role, foe) > 0,
		)
		.sort((a, b) => worth(b.foe) - worth(a.foe));
	for (const { campaign, foe } of beaten) {
		if (role.amount(Kind.ORDERS) <= SAVED_ORDERS) return;
		const wins = role.count("win a fight");
		// With 47 orders and 20 attacks left this asks for 7 fights, which keeps the reserve
		// whole.
		ask(P.C_2_S_INSTANCE_SWEEP, {
			instance_id: campaign.ident,
			npc_id: foe.ident,
			fight_num: Math.min(
				A_SWEEP,
				attacksLeft(role, foe),
				role.amount(Kind.ORDERS) - SAVED_ORDERS,
			),
		});
		// Without a new win the remaining foes are not tried.
		if (role.count("win a fight") === wins) return;
	}
};

/**
 * Level 30 with type 2 gives 60 and goes before level 50 with type 1.
 */
const worth = ({ level, type }: Foe) => level * type;
