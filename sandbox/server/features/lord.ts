/*
 * Keeps the lord's level, skill points, strategy and portrait, and answers the client's requests
 * about them. Experience enters through the goods of kind MAJESTY_EXP and is turned into levels
 * there. Spendable points aren't stored but worked out from the level and what each tree holds, so
 * neither a new level nor a reset has to adjust a counter. Spent points reach the role's generals
 * through skillEffects, while portraits are checked against what the role owns at the moment of
 * choosing.
 */
import { GeneralAvatarTypeEnum as Avatar } from "#core/enum/GeneralEnum";
import { MajestySkillTypeEnum } from "#core/enum/RoleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#rules/Formula";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { type Effect, influenceGenerals } from "./generals/influences";
import { heroOf, membersOf } from "./generals/roster";

const STRATEGIES = MajestySkillTypeEnum.STRATEGY;
/** Kinds of portraits that every role may wear. */
const OPEN_TO_ALL = [Avatar.INIT_GENERAL, Avatar.GREEN_GENERAL];

/** The portrait that every lord has from the start. */
const OWN_FACE = 10;

/** The lord whom the player is: his level, his strategy, his title and his portrait. */
export const lord = new Feature("lord", {
	// The lord begins at half the role's level, rounded down but at least 1: a role of level 45
	// gives 22, one of level 1 gives 1.
	fresh: (role) => ({
		level: Math.max(1, Math.floor(role.level / 2)),
		exp: 0,
		/** Points given to skills, by tree and skill. */
		skills: {} as Record<number, Record<number, number>>,
		/** The strategy that he fights with. */
		strategy: 0,
		/** A `RoleTitleEnum`. */
		title: 0,
		avatar: { type: Avatar.BUY_IMG as number, id: OWN_FACE },
		bought: [OWN_FACE],
	}),
});

lord.onArrival((role) => [portraitOf(role), strategyOf(role)]);

// Level and experience

lord.keep(Kind.MAJESTY_EXP, {
	// The amount is what is left towards the next level, not all that was ever gained.
	amount: (role) => lord.of(role).exp,
	add: (role, _id, num) => {
		const state = lord.of(role);
		state.exp += num;
		// One gift may bring several levels, so the need is read anew for each. If two levels took
		// 100 and 150, an exp of 270 would leave 170, then 20, and stop there two levels higher.
		for (;;) {
			const needed = Formula.getMasterTotalExp(state.level);
			if (state.exp < needed) break;
			state.exp -= needed;
			state.level++;
		}
		return levelOf(role);
	},
});

// The arrow is needed: levelOf is a constant declared further down, and naming it directly here
// would throw while the module loads.
lord.on(P.C_2_S_MASTER_LOAD_EXP, (role) => levelOf(role));

lord.on(P.C_2_S_MASTER_LOAD_ALL_INFO, (role) => infoOf(role));

const levelOf = (role: Role) => {
	const { level, exp } = lord.of(role);
	return reply(P.S_2_C_MASTER_LOAD_EXP, { level, exp });
};

// Points: one in each tree for every level, as long as its skills take more

/** Level of the role from which the lord learns. */
const SCHOOL_AGE = 150;
/**
 * Their order is that of point_ary in infoOf.
 */
const TREES = [0, 1, 2, 3, STRATEGIES];
/** Skills for more confidants and children, whose points may stay when the others are taken back. */
export const FRIENDS = 39;
export const CHILDREN = 40;

/** The points that a skill has been given, in whichever tree it stands. */
export const skillPoints = (role: Role, skill: number): number =>
	sum(Object.values(lord.of(role).skills), (points) => points[skill]);

/** What the points given to its lord's skills bring the role. */
export const skillEffects = (role: Role): Effect[] =>
	Object.entries(lord.of(role).skills).flatMap(([tree, points]) =>
		Object.entries(points).map(([id, num]) => {
			// A skill that the table lacks gives effect type 0 with value 0, so stored points for
			// it do no harm.
			const row = table("MajestySkill").Type[Number(tree)]?.Skill[id];
			const { effectType = 0, increase = 0 } = row ?? {};
			return { effectType, value: increase * num };
		}),
	);

// The client's power doesn't know them.
influenceGenerals("lord's skills", { forAll: skillEffects });

// In these messages skill_type is the tree and effect_type the id of the skill within it, not the
// effectType of the table row.
lord.on(P.C_2_S_MASTER_ALLOC_SKILL, (role, { skill_type, effect_type }) => {
	if (!addPoint(role, skill_type, effect_type)) return undefined;
	return reply(P.S_2_C_MASTER_ALLOC_SKILL, {
		skill_type,
		effect_type,
		point: lord.of(role).skills[skill_type]?.[effect_type] ?? 0,
		extra_point: freePoints(role, skill_type),
	});
});

// Strategies are learned with points like other skills, but from their own tree, and the answer is
// the full state instead of one skill.
lord.on(P.C_2_S_MASTER_ALLOC_TAOLUE, (role, { id }) => {
	return addPoint(role, STRATEGIES, id) ? infoOf(role) : undefined;
});

lord.on(
	P.C_2_S_MASTER_RESET_SKILL,
	(role, { skill_type, lock_friend, lock_child }) => {
		const { skills } = lord.of(role);
		// An unset lock leaves a falsy entry here instead of a skill's id, so that skill isn't
		// kept.
		const kept = [lock_friend && FRIENDS, lock_child && CHILDREN];
		// Dropping the entries is what gives the points back, since freePoints subtracts only what
		// the tree still holds. With 10 points spent, 3 of them on a locked skill, 7 become free.
		skills[skill_type] = Object.fromEntries(
			Object.entries(skills[skill_type] ?? {}).filter(([id]) =>
				kept.includes(Number(id)),
			),
		);
		return reply(P.S_2_C_MASTER_RESET_SKILL, {
			skill_type,
			point: freePoints(role, skill_type),
		});
	},
);

/** Returns whether the role had one to give. */
function addPoint(role: Role, tree: number, id: number): boolean {
	const { skills } = lord.of(role);
	const points = skills[tree]?.[id] ?? 0;
	const most =
		table("MajestySkill").Type[Number(tree)]?.Skill[id]?.maxPoint ?? 0;
	// An unknown tree or skill has a most of 0, so it is refused here before anything is stored.
	if (points >= most || freePoints(role, tree) <= 0) return false;
	skills[tree] = { ...skills[tree], [id]: points + 1 };
	return true;
}

/**
 * The tree can't take more than the sum of its skills' maxPoint. At lord level 40, with room for
 * 30 and 12 spent, 18 are free. Below SCHOOL_AGE the answer is 0, which also makes addPoint
 * refuse.
 */
function freePoints(role: Role, tree: number): number {
	const { level, skills } = lord.of(role);
	const spent = sum(Object.values(skills[tree] ?? {}));
	const most = sum(
		Object.values(table("MajestySkill").Type[tree]?.Skill ?? {}),
		({ maxPoint = 0 }) => maxPoint,
	);
	return role.level < SCHOOL_AGE ? 0 : Math.min(level, most) - spent;
}

function infoOf(role: Role) {
	const { level, exp, skills } = lord.of(role);
	const free = TREES.map((tree) => freePoints(role, tree));
	return reply(P.S_2_C_MASTER_LOAD_ALL_INFO, {
		charac_level: role.level,
		master_level: level,
		exp,
		point_num: sum(free),
		point_ary: free,
		skill_info_ary: Object.entries(skills).flatMap(([tree, points]) =>
			Object.entries(points).map(([id, point]) => ({
				skill_type: Number(tree),
				effect_type: Number(id),
				point,
			})),
		),
	});
}

// Strategy

lord.on(P.C_2_S_MASTER_SELECT_TAOLUE_SKILL, (role, { id }) => {
	const state = lord.of(role);
	const strategy = table("MajestySkill").Type[STRATEGIES]?.Skill[id];
	// An id of 0 skips the check and lays the strategy down. The level compared is the lord's own,
	// not the role's.
	if (id && (!strategy || strategy.minLevel > state.level)) return undefined;
	state.strategy = id;
	return strategyOf(role);
});

const strategyOf = (role: Role) =>
	reply(P.S_2_C_MASTER_SELECT_TAOLUE_SKILL, { id: lord.of(role).strategy });

// Portraits

lord.on(P.C_2_S_MASTER_LOAD_HEAD_PORTRAIT, (role) => [
	boughtOf(role),
	reply(P.S_2_C_MASTER_IMG_CHEST_LIST, { img_list: fromBoxes(role) }),
	reply(P.S_2_C_MASTER_IMG_COLLECTION_LIST, { img_list: fromSkins(role) }),
	reply(P.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type: OPEN_TO_ALL }),
]);

lord.on(P.C_2_S_MASTER_SET_HEAD_PORTRAIT, (role, { img_type, img_id }) => {
	if (!mayWear(role, img_type, img_id)) return undefined;
	lord.of(role).avatar = { type: img_type, id: img_id };
	return portraitOf(role);
});

lord.on(P.C_2_S_MASTER_IMG_BUY, (role, { img_id }) => {
	const { bought } = lord.of(role);
	const row = table("MajestyHead").Head[img_id];
	const isOffered =
		row?.type === Avatar.BUY_IMG &&
		row.level <= role.saved.vip &&
		!bought.includes(img_id);
	// Gold is asked for only once the offer stands, because the second test isn't reached
	// otherwise. A refusal sends the list of bought portraits again.
	if (!isOffered || !role.payGold(row.cost)) return boughtOf(role);
	bought.push(img_id);
	return [reply(P.S_2_C_MASTER_IMG_BUY, { img_id }), boughtOf(role)];
});

/**
 * Each type of portrait has its own source of ids, read at the time of asking. A type missing from
 * this map is refused.
 */
function mayWear(role: Role, type: number, id: number): boolean {
	const worn: Partial<Record<number, readonly number[]>> = {
		[Avatar.INIT_GENERAL]: [heroOf(role)],
		[Avatar.GREEN_GENERAL]: membersOf(role).map((one) => one.id),
		[Avatar.BUY_IMG]: lord.of(role).bought,
		[Avatar.CHEST_IMG]: fromBoxes(role),
		[Avatar.IMG_COUNT]: fromSkins(role),
	};
	return worn[type]?.includes(id) ?? false;
}

const idsOf = (role: Role, kind: number) => role.items(kind).map(([id]) => id);
const fromBoxes = (role: Role) => idsOf(role, Kind.MAJESTY_HEAD);
const fromSkins = (role: Role) => idsOf(role, Kind.GENERAL_SKIN);

const boughtOf = (role: Role) =>
	reply(P.S_2_C_MASTER_IMG_BUY_LIST, { img_list: lord.of(role).bought });

const portraitOf = (role: Role) => {
	const { type, id } = lord.of(role).avatar;
	return reply(P.S_2_C_MASTER_SEND_IMG, { img_type: type, img_id: id });
};
