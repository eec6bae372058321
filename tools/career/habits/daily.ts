/*
 * Works through what a player can do day by day: the tower, jars, hunting, fields, the arena,
 * seals and the assistant's chores. Most habits here read the role's state again after a request,
 * and their loops end when that state shows nothing left to do. A loop that kept an old copy of a
 * counter would not notice its own progress.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ASSISTANT_TYPE as Chore } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { DT_INT, nested, Protocol as P } from "#network/protocol/ProtocolBase";
import { JARS } from "#rules/jarRules";
import { table, towerMap } from "#sandbox/content/pack";
import { TOP_FLOOR } from "#sandbox/content/tower";
import { countsOf, holdingOf } from "#sandbox/server/features/areas/holdings";
import { areaRow } from "#sandbox/server/features/areas/homes";
import { city } from "#sandbox/server/features/city";
import {
	arena,
	arenaRankOf,
} from "#sandbox/server/features/contests/arena/ladder";
import { hunting } from "#sandbox/server/features/daily/hunting";
import { jars } from "#sandbox/server/features/daily/jars";
import { seals } from "#sandbox/server/features/growth/seals";
import { floorsPassed } from "#sandbox/server/features/tower/tower";
import { hasLost, noteOutcome } from "../Player";
import type { Habit } from "./Habit";

/** Floor after floor, until a guard wins. */
export const climb: Habit = (player) => {
	const { role, ask } = player;
	ask(P.C_2_S_AUTORUSH_TOWER_EXCHANGE, { layerId: floorsPassed(role) });
	// Each round either raises floorsPassed or notes a defeat, which hasLost must report in the
	// next round for the climb to end. With 12 floors passed, layerId is 13, and the floor counts
	// as won only if floorsPassed is 13 afterwards.
	while (floorsPassed(role) < TOP_FLOOR) {
		const layerId = floorsPassed(role) + 1;
		const place = `floor ${layerId}`;
		if (hasLost(player, place)) return;
		ask(P.C_2_S_ENTER_TRIALS_TOWER, { layerId, isForce: 0 });
		for (const { ident } of Object.values(towerMap(layerId).Object))
			ask(P.C_2_S_ATTACK_TRIALS_TOWER_NPC, { layerId, npcId: ident });
		ask(P.C_2_S_LEAVE_TRIALS_TOWER, {});
		noteOutcome(player, place, floorsPassed(role) === layerId);
	}
};

export const smashJars: Habit = ({ role, ask }) => {
	// Takes the position of the last jug whose beginLv is reached, not its key. With beginLv 10,
	// 30 and 50, level 42 gives 1; below level 10 the result is -1 and nothing is smashed.
	const jarType = Object.values(table("Jug").Jug).findLastIndex(
		({ beginLv }) => beginLv <= role.level,
	);
	if (jarType < 0) return;
	ask(P.C_2_S_PLAY_JAR_INFO, {});
	for (let pos = 0; pos < JARS && jars.of(role).hitCount; pos++)
		ask(P.C_2_S_PLAY_JAR_HIT, { pos, jarType });
};

export const hunt: Habit = ({ role, ask }) => {
	while (hunting.of(role).left) {
		ask(P.C_2_S_HUNTING_START, { huntingType: 0 });
		const { hunt } = hunting.of(role);
		// Without a hunt under way nothing could lower the count, and the loop would go on
		// forever.
		if (!hunt) return;
		// Iterates over a copy, so that animals leaving the alive list during the loop can't make
		// it skip others.
		for (const { id } of [...hunt.alive])
			ask(P.C_2_S_HUNTING_ANIMAL_KILL, { id });
	}
};

/** Takes a free field of each kind in the city's own area. */
export const takeFields: Habit = ({ role, ask }) => {
	const area_id = city.of(role).area;
	const pages = areaRow(area_id)?.resourcePage ?? 0;
	for (let page_id = 1; page_id <= pages; page_id++)
		for (const seq_no of Object.keys(table("AreaRes").Object).map(Number)) {
			// Counted again before each field, so the search stops as soon as both kinds are held.
			const { fram_nums, silver_nums } = countsOf(role);
			if (fram_nums && silver_nums) return;
			const field = { area_id, page_id, seq_no };
			if (!holdingOf(role.game, field)) ask(P.C_2_S_REQUEST_OOCCUPY_RES, field);
		}
};

/** Challenges the lord before him on the ladder. */
export const duel: Habit = (player) => {
	const { role, ask } = player;
	if (role.level < CommonConfig.ARENA_OPEN_LEVEL) return;
	ask(P.C_2_S_ENTER_ATHLETICS, {});
	const rank = arenaRankOf(role);
	// Ranks count from 1 and the ladder from 0, so the lord before rank 5 is at index 3. The first
	// in rank gets index -1, finds no rival and goes straight to the reward.
	const rival = arena.ofAll(role.game).ladder[rank - 2];
	if (rival)
		ask(P.C_2_S_ATHLETICS_CHALLENGE_PLAYER, {
			server_id: "0",
			acc_id: rival,
			acc_name: "",
		});
	ask(P.C_2_S_ATHLETICS_DRAW_REWARD, {});
};

/** Wears as many seals as there are places. */
export const wearSeals: Habit = ({ role, ask }) => {
	const { owned, positions } = seals.of(role);
	for (let pos = 1; pos <= positions; pos++) {
		if (Object.values(owned).some((seal) => seal.pos === pos)) continue;
		// Places count from 1, so a missing or zero pos means that a seal isn't worn.
		const [spare] = Object.keys(owned).filter((id) => !owned[Number(id)]?.pos);
		if (spare) ask(P.C_2_S_MEDAL_HANDLE, { medalId: Number(spare), pos });
	}
};

/** The assistant's chores with their options: all that he does without gold. */
const CHORES: readonly (readonly number[])[] = [
	[Chore.PATROL, 1, 1],
	[Chore.INVEST, 0, 0],
	[Chore.SALARY],
	[Chore.PIRATE, 1],
	[Chore.TAVERN_TALK, 1, -1, 0],
	[Chore.CONFIDANT_TALK, 0, 0],
	[Chore.WORLD_BOSS, 0],
	[Chore.ARENA_REWARD],
	[Chore.ANCIENT_BATTLE],
];

export const letAssistantWork: Habit = (player) => {
	for (const numbers of CHORES) {
		// Chores differ in their number of fields, so the layout is built for each message:
		// [PATROL, 1, 1] becomes field0 to field2, each declared as DT_INT. Names and values come
		// from the same pairs and can't drift apart.
		const fields = numbers.map((number, i) => [`field${i}`, number] as const);
		player.book(P.C_2_S_ASSISTANT_FINISH, () =>
			Connection.get().socketSend(
				P.C_2_S_ASSISTANT_FINISH,
				nested(Object.fromEntries(fields.map(([name]) => [name, DT_INT]))),
				Object.fromEntries(fields),
			),
		);
	}
};
