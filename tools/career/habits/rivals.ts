/*
 * Picks fights with neighbouring lords and with those campaign foes that take a team. Each habit
 * first looks for a target that the rules allow, sends the request, and then reads the role's own
 * record to learn whether it won, since no answer is evaluated here. The outcome goes to
 * `noteOutcome` and a victory into `beaten`, both under the same place name that `hasLost` is
 * asked for beforehand.
 */
import { TroopTeamLimitEnum } from "#core/enum/TroopTeamEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ATTACK_TIER } from "#rules/areaRules";
import { marchRefusal } from "#sandbox/server/features/areas/cityAttacks";
import { residentsOf, tierOf } from "#sandbox/server/features/areas/homes";
import { protectionOf } from "#sandbox/server/features/areas/neighbours";
import {
	attacksLeft,
	isWayFree,
} from "#sandbox/server/features/campaigns/fights";
import { campaignRow, mapOf } from "#sandbox/server/features/campaigns/maps";
import {
	campaigns,
	hasBeaten,
} from "#sandbox/server/features/campaigns/progress";
import { city } from "#sandbox/server/features/city";
import { hasLost, noteOutcome } from "../Player";
import type { Habit } from "./Habit";

/** Seconds in which others join a team. */
const GATHERING = 30;

/** Attacks the weakest neighbour who is not protected. */
export const attackNeighbour: Habit = (player) => {
	const { role, ask, beaten } = player;
	const { area } = city.of(role);
	if (tierOf(area) < ATTACK_TIER || marchRefusal(role)) return;
	// The role itself lives in the area too and is dropped first. Sorting by rising power puts the
	// weakest in front; `prey` is undefined if nobody is left.
	const [prey] = residentsOf(role.game, area)
		.flatMap(({ player: one }) => (one.role === role ? [] : one))
		.filter((one) => !protectionOf(role.game, one))
		.sort((a, b) => a.power - b.power);
	// One name stands for all neighbours, so a defeat by one holds back attacks on the others as
	// well.
	const place = "a neighbour";
	if (!prey || hasLost(player, place)) return;
	// The counter covers all fights, so only its rise tells of this one: 4 before and 5 after is a
	// win.
	const wins = role.count("win a fight");
	ask(P.C_2_S_REQUEST_BATLE_PVP, { attacked_name: prey.name });
	const isWon = role.count("win a fight") > wins;
	noteOutcome(player, place, isWon);
	if (isWon) beaten.add(place);
};

/** Leads a team against the first foe of the campaigns who waits for one. */
export const leadTeam: Habit = (player) => {
	const { role, ask, beaten } = player;
	// Opened campaigns without a row are left out; the order of the rest decides who comes first.
	const targets = campaigns.of(role).opened.flatMap((id) => {
		const row = campaignRow(id);
		return row
			? Object.values(mapOf(row).Object).map((foe) => ({ row, foe }))
			: [];
	});
	// `hasLost` is part of the search here, so a foe who won is passed over and a later one gets
	// his turn.
	const target = targets.find(
		({ row, foe }) =>
			foe.Legion?.length &&
			!hasBeaten(role, foe.ident) &&
			isWayFree(role, row, foe) &&
			attacksLeft(role, foe) > 0 &&
			!hasLost(player, teamPlace(foe)),
	);
	if (!target) return;
	const { row, foe } = target;
	ask(P.C_2_S_MUTI_NPC_BATTLE_CREATE, {
		instance_id: row.ident,
		npc_id: foe.ident,
		level_limit: 1,
		limit: TroopTeamLimitEnum.NONE,
		server_limit: 0,
	});
	player.wait(GATHERING);
	ask(P.C_2_S_MUTI_NPC_BATTLE_START, { battle_type: 0 });
	// The target was unbeaten when chosen, so being beaten now means that this fight did it.
	const isWon = hasBeaten(role, foe.ident);
	noteOutcome(player, teamPlace(foe), isWon);
	if (isWon) beaten.add(teamPlace(foe));
	ask(P.C_2_S_MUTI_NPC_BATTLE_LEAVE, {});
};

/**
 * The id keeps foes of the same name apart.
 */
const teamPlace = ({ ident, name }: { ident: number; name: string }) =>
	`team foe ${name} (${ident})`;
