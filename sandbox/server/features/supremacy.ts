import { CommonConfig } from "#core/config/CommonConfig";
import {
	SupremacyRewardState,
	SupremacyRewardType,
} from "#core/enum/SupremacyEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import type { Game } from "../Game";
import { goodsOf } from "../goods";
import { rivals } from "../players";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { hasWon } from "./campaigns/progress";
import { floorsPassed } from "./tower/tower";

/** Seconds that the lords have for a stage; if they fail, as many again. */
const STAGE_SECONDS = 30 * CommonConfig.DAY;
/** What a role needs for a stage's reward, by the condition's type. */
const CONDITIONS: Readonly<
	Record<number, (role: Role, value: number) => boolean>
> = {
	1: hasWon,
	4: (role, floor) => floorsPassed(role) >= floor,
};

/** Stages that all lords of the server reach together; each opens features when it ends. */
export const supremacy = new Feature("supremacy", {
	fresh: () => ({
		/** Stages whose reward the role has drawn, by the reward's kind. */
		drawn: {} as Record<number, number[]>,
		/** The stage that the role knows to run; 0 before its first list. */
		known: 0,
	}),
	shared: () => ({
		/** The stage that runs. */
		stage: 1,
		/** Server seconds at which stages have ended, or at which the present one will. */
		ends: {} as Record<number, number>,
		/** Roles that were among the first, by stage. */
		first: {} as Record<number, number[]>,
	}),
});

const stages = () => Object.values(table("Supremacy").Task);
const rowOf = (stage: number) => table("Supremacy").Task[stage];

/** Other lords, the strongest first, who have reached the stage's level. */
const lordsAt = (level: number) => rivals.filter((lord) => lord.level >= level);

const rolesAt = (game: Game, level: number) =>
	game.allRoles.filter((role) => role.level >= level);

function progressOf(game: Game, stage: number): number {
	const level = rowOf(stage)?.value1 ?? 0;
	return lordsAt(level).length + rolesAt(game, level).length;
}

/** Notes who is among the first, and goes on to the next stage once enough have come; true then. */
function goOn(game: Game): boolean {
	const state = supremacy.ofAll(game);
	const row = rowOf(state.stage);
	if (!row) return false;
	const now = clock.serverUTCTime;
	// Where the others were enough, they came long before.
	if (lordsAt(row.value1).length < row.value2)
		state.first[state.stage] = rolesAt(game, row.value1).map(({ id }) => id);
	if (progressOf(game, state.stage) >= row.value2) {
		state.ends[state.stage++] = now - 1;
		return true;
	}
	if ((state.ends[state.stage] ?? 0) <= now)
		state.ends[state.stage] = now + STAGE_SECONDS;
	return false;
}

function catchUp(game: Game): void {
	while (goOn(game));
}

function rewardState(
	role: Role,
	stage: number,
	kind: number,
): SupremacyRewardState {
	const row = rowOf(stage);
	const { first, stage: present } = supremacy.ofAll(role.game);
	if (supremacy.of(role).drawn[kind]?.includes(stage))
		return SupremacyRewardState.FINISH;
	const condition = row?.GlobalRewards[0];
	const isEarned =
		kind === SupremacyRewardType.FIRST
			? first[stage]?.includes(role.id)
			: stage < present &&
				(!condition?.conditionType ||
					CONDITIONS[condition.conditionType]?.(
						role,
						condition.conditionValue,
					));
	return isEarned ? SupremacyRewardState.REACH : SupremacyRewardState.UNREACH;
}

function listFor(role: Role) {
	const { game } = role;
	catchUp(game);
	const { stage, ends } = supremacy.ofAll(game);
	const own = supremacy.of(role);
	const lastCurStateId = own.known || stage;
	own.known = stage;
	return reply(P.S_2_C_SUPREMACY_LIST_INFO, {
		curStateId: stage,
		lastCurStateId,
		stateInfos: stages().map(({ ident }) => ({
			stateId: ident,
			endTime: ends[ident] ?? 0,
			firstReward: rewardState(role, ident, SupremacyRewardType.FIRST),
			globalReward: rewardState(role, ident, SupremacyRewardType.SERVER),
			progress: progressOf(game, ident),
		})),
	});
}

supremacy.on(P.C_2_S_SUPREMACY_LIST_INFO, (role) => listFor(role));

supremacy.every(5, (game) => {
	catchUp(game);
	const { stage } = supremacy.ofAll(game);
	for (const role of game.players) {
		const { known } = supremacy.of(role);
		if (known && known !== stage) role.sendAll(listFor(role));
	}
});

supremacy.on(P.C_2_S_SUPREMACY_FIRST_INFO, ({ game }, { stateId }) => {
	const { first } = supremacy.ofAll(game);
	const lords = lordsAt(rowOf(stateId)?.value1 ?? 0).map(({ name }) => name);
	const roles = (first[stateId] ?? []).map((id) => game.role(id)?.name ?? "");
	const names = [...lords, ...roles].slice(0, rowOf(stateId)?.value2);
	return reply(P.S_2_C_SUPREMACY_FIRST_INFO, {
		players: names.map((name) => ({ name })),
	});
});

supremacy.on(P.C_2_S_SUPREMACY_DRAW_REWARD, (role, { stateId, rewardType }) => {
	const row = rowOf(stateId);
	if (
		!row ||
		rewardState(role, stateId, rewardType) !== SupremacyRewardState.REACH
	)
		return undefined;
	const isFirst = rewardType === SupremacyRewardType.FIRST;
	const rewards =
		(isFirst ? row.FirstRewards : row.GlobalRewards)?.[0]?.Reward ?? [];
	const { drawn } = supremacy.of(role);
	drawn[rewardType] = [...(drawn[rewardType] ?? []), stateId];
	role.gain(...goodsOf(rewards, role.level));
	return reply(P.S_2_C_SUPREMACY_DRAW_REWARD, {
		stateId,
		rewardType,
		rewards: rewards.map(({ costType, value, num }) => ({
			costType,
			value,
			num,
		})),
	});
});

// The client tells this once; nothing here waits for it.
supremacy.on(P.C_2_S_SUPREMACY_UPDATE_CHARACTER_POWER, () => undefined);
