import { CommonConfig } from "#core/config/CommonConfig";
import { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import {
	FEAST_COST_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { insightCosts } from "#rules/trainingRules";
import { table } from "#sandbox/content/pack";
import { rowOf } from "#sandbox/server/bag/Item";
import { isPlaceOpen } from "#sandbox/server/features/generals/formationLevels";
import { mostGenerals } from "#sandbox/server/features/generals/generals";
import { influences } from "#sandbox/server/features/generals/influences";
import {
	familyOf,
	generalRow,
	type Member,
} from "#sandbox/server/features/generals/Member";
import {
	lineUp,
	membersOf,
	roster,
} from "#sandbox/server/features/generals/roster";
import { spareOf } from "#sandbox/server/features/items";
import { officerRank, rankOf } from "#sandbox/server/features/officerRank";
import type { Role } from "#sandbox/server/Role";
import { sum } from "#utils/sum";
import type { Habit } from "./Habit";

/** The part of his predecessor's level that a better general needs before he takes the place. */
const LAG = 0.8;
const ON_LAND = 0;

/** What a general will be worth once he is as high as his lord. */
function promise(role: Role, { id }: Member): number {
	const row = generalRow(id);
	const growth =
		row.leaderIncrease + row.strengthIncrease + row.intellectIncrease;
	return row.leader + row.strength + row.intellect + growth * role.level;
}

/** The generals by what they promise, the best first. */
const byPromise = (role: Role) =>
	membersOf(role).toSorted((a, b) => promise(role, b) - promise(role, a));

export const callGenerals: Habit = ({ role, ask }) => {
	const rank = rankOf(role).ident;
	const rows = Object.values(table("PrestigeCfg").PrestigeCfg);
	for (const { ident, Recruit } of rows)
		if (
			Recruit &&
			ident <= rank &&
			!officerRank.of(role).called.includes(ident)
		)
			ask(P.C_2_S_BATTLE_PROTECT_RECRUIT_GENERAL, { index: ident });
};

const GENERALS_BOX = 347;

/** Takes the first general of a box whom he doesn't know. */
export const chooseGeneral: Habit = ({ role, ask }) => {
	for (const { id: ep_db_id } of spareOf(role, GENERALS_BOX))
		for (const index of (rowOf({ kind: GENERALS_BOX }).Reward ?? []).keys())
			ask(P.C_2_S_USE_GENERAL_CHEST, { ep_db_id, index });
};

/** Nobody who serves elsewhere can be sent away. */
const isBusy = (role: Role, member: Member) =>
	influences().some(({ holds }) => holds?.(role, member));

/** Takes everybody in; who promises least makes room. */
export const recruit: Habit = ({ role, ask }) => {
	for (const newcomer of [...roster.of(role).recruits]) {
		const last = byPromise(role).findLast((one) => !isBusy(role, one));
		const isFull = membersOf(role).length >= mostGenerals(role);
		if (isFull && last) {
			if (promise(role, last) >= promise(role, newcomer)) continue;
			if (lineUp(role).some(({ member }) => member === last)) continue;
			ask(P.C_2_S_DISMISSGENERAL, { general_id: last.id });
		}
		ask(P.C_2_S_RECRUIT_GENRAL, { general_id: newcomer.id });
	}
};

/** Fills the open places, and puts better generals in once they are trained. */
export const lineUpBest: Habit = ({ role, ask }) => {
	const formation_id = roster.of(role).defaultFormation;
	const isIn = (member: Member) =>
		lineUp(role).some((place) => place.member === member);
	const waiting = () => byPromise(role).filter((member) => !isIn(member));
	const put = (general: Member, formation_pos: number) =>
		ask(P.C_2_S_FORMATION_GENARAL_BATTLE, {
			formation_id,
			genaral_battle_id: general.id,
			formation_pos,
		});
	for (let pos = 1; pos <= 9; pos++) {
		const isFree = !lineUp(role).some((place) => place.pos === pos);
		const [next] = waiting();
		if (next && isFree && isPlaceOpen(role, formation_id, pos)) put(next, pos);
	}
	for (const better of waiting()) {
		const [worst] = lineUp(role).toSorted(
			(a, b) => promise(role, a.member) - promise(role, b.member),
		);
		if (!worst || promise(role, worst.member) >= promise(role, better)) return;
		if (better.level >= LAG * worst.member.level) put(better, worst.pos);
	}
};

/** Who fights now, and who soon will. */
const trained = (role: Role) => [
	...new Set([
		...lineUp(role).map(({ member }) => member),
		...byPromise(role).slice(0, CommonConfig.FORMATION_MAX_GENERAL),
	]),
];

/** Generals in the drill ground learn by the hour, or at once for merit. */
export const drill: Habit = ({ role, ask }) => {
	for (const member of trained(role).toSorted((a, b) => a.level - b.level)) {
		if (member.level >= role.level) continue;
		const general = { general_id: member.id, style: ON_LAND };
		ask(P.C_2_S_ADD_TRAIN_GENERAL, general);
		let before: number;
		do {
			before = member.level;
			ask(P.C_2_S_SUDDEN_FLIGHT, {
				...general,
				sfType: SUDDEN_FLIGHT_TYPE.GESTE,
				level: 1,
			});
		} while (member.level > before);
	}
};

export const transferSoldiers: Habit = ({ role, ask }) => {
	for (const { id } of trained(role))
		ask(P.C_2_S_TRANSFER_SOLDIER, { general_id: id });
};

/** Whether the next insights of those who fight leave so much of these materials. */
export const canSpare = (
	role: Role,
	goods: readonly { readonly kind: number; readonly amount: number }[],
): boolean => {
	const needed = lineUp(role).flatMap(({ member }) =>
		insightCosts(generalRow(member.id)),
	);
	return goods.every(({ kind, amount }) => {
		const saved = needed.filter((one) => one.kind === kind);
		return role.amount(kind) >= amount + sum(saved, ({ cost }) => cost);
	});
};

/** Those who fight come first. An insight gives a general another id, so he is looked up by his family. */
export const gainInsight: Habit = ({ role, ask }) => {
	const fighters = lineUp(role).map(({ member }) => familyOf(member.id));
	for (const family of trained(role).map(({ id }) => familyOf(id))) {
		const member = membersOf(role).find(({ id }) => familyOf(id) === family);
		if (!member) continue;
		const costs = insightCosts(generalRow(member.id)).map(({ kind, cost }) => ({
			kind,
			amount: cost,
		}));
		if (fighters.includes(family) || canSpare(role, costs))
			ask(P.C_2_S_GENERAL_EPIPHANY, { general_id: member.id });
	}
};

export const raiseSkills: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		for (const is_spec of [0, 1])
			ask(P.C_2_S_GENERAL_SKILL_LEVEL_UP, { general_id: member.id, is_spec });
};

/** Feasts are paid with reward orders: the food is for insights. */
export const feast: Habit = ({ role, ask }) => {
	for (const { member } of lineUp(role))
		while (role.amount(Kind.KAOSHANG) > 0) {
			const before = member.commandLevel;
			ask(P.C_2_S_REWARD_GENERAL, {
				general_id: member.id,
				type: FEAST_COST_TYPE.REWARD_ORDER,
			});
			if (member.commandLevel === before) break;
		}
};
