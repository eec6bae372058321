/*
 * Turns experience into pass levels, hands out what those levels bring and opens the senior line.
 * Everything works on the one record that the pass keeps: gained or bought levels raise level, and
 * a claim pays what lies between drawLevel and level, then moves drawLevel up. The senior line
 * comes from a paid gift or from a key item, and both ways end in the same unlock.
 */
import {
	levelsBetween,
	PassLevels,
	type PassRules,
	SENIOR_PRIZE,
	type SingleReward,
} from "#cache/emperor_edict/PassLevels";
import { GOLD_PER_YUAN } from "#core/config/payTiers";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { PassPortDataJson } from "#static_data/PassPortDataJson";
import file from "../../../content/activities/PASSPORT.json";
import { taken } from "../../bag/messages";
import { mergeGoods } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { collectSkin } from "../generalSkins";
import { tokenOf, useUp } from "../items";
import { pass, passRecord } from "./pass";

/** The gift id under which every pay route orders the senior line. */
const SENIOR_LINE = 1001;
const { maxLevel } = new PassPortDataJson(table("PassPortData"));

const levels = new PassLevels(file.text as unknown as PassRules);

pass.past((role) => {
	Object.assign(pass.of(role).record, {
		level: 12,
		curExp: 40,
		drawLevel: 2 * 9,
	});
});

// curExp holds only what is left over since the last level. If the next level needs 100, then 40
// plus a gain of 70 makes one level and leaves 10.
pass.keep(Kind.PASSPORT_POINT, {
	amount: (role) => pass.of(role).record.curExp,
	add(role, _, exp) {
		const { record } = pass.of(role);
		const before = record.level;
		record.curExp += exp;
		while (record.level < maxLevel && record.curExp >= expFor(record.level + 1))
			record.curExp -= expFor(++record.level);
		// At the top level the loop no longer subtracts anything, so the rest is held at the need
		// of the last level instead of growing without end.
		record.curExp = Math.min(record.curExp, expFor(maxLevel));
		const tip = reply(P.S_2_C_PASSPORT_REWARD_TIP, { isDraw: 1 });
		return [
			reply(P.S_2_C_PASSPORT_ADDEXP, {}),
			...(record.level > before ? [tip] : []),
		];
	},
});

/** What the reached levels bring and the role hasn't claimed, on each line that it has. */
function unclaimed(role: Role): SingleReward[] {
	const { level, drawLevel, senior } = pass.of(role).record;
	// drawLevel packs two values: twice the claimed level, plus 1 if the senior line was held at
	// that claim. So 18 means level 9 without it, and 19 level 9 with it.
	const claimed = drawLevel >> 1;
	const above = (last: number, line: PassLevels["oRewards"]) =>
		levelsBetween(last, level)
			.flatMap((next) => levels.rowsOf(next))
			.flatMap((row) => line.get(row) ?? []);
	// An even drawLevel on a senior role means that its senior rewards were never claimed, so that
	// line is counted from level 0.
	return [
		...above(claimed, levels.oRewards),
		...(senior ? above(drawLevel & 1 ? claimed : 0, levels.sRewards) : []),
	];
}

pass.postUndrawn((role) =>
	mergeGoods(
		unclaimed(role).map(({ costType, tag, num }) => ({
			type: costType,
			id: tag,
			num,
		})),
	),
);

pass.on(P.C_2_S_PASSPORT_GET_LEVEL_REWARD, (role) => {
	const { record } = pass.of(role);
	// Must run before drawLevel moves, because unclaimed reads it.
	give(role, unclaimed(role));
	record.drawLevel = 2 * record.level + record.senior;
	return reply(P.S_2_C_PASSPORT_GET_LEVEL_REWARD, {
		drawLevel: record.drawLevel,
	});
});

pass.on(P.C_2_S_PASSPORT_BUY_LEVEL, (role, { num }) => {
	const { record } = pass.of(role);
	const price = num * file.text.costmark;
	if (record.level + num > maxLevel || !role.payGold(price)) return undefined;
	record.level += num;
	return passRecord(role);
});

// Priced in yuan, since deliver multiplies by GOLD_PER_YUAN before it compares with the gold paid.
// Once the line is held there is no ware, and a second payment is credited as gold.
pass.sell((role, gift) =>
	gift === SENIOR_LINE && pass.runsFor(role) && !pass.of(role).record.senior
		? {
				name: "高级战令",
				price: file.text.costgold / GOLD_PER_YUAN,
				handOut: () => unlock(role),
			}
		: undefined,
);

pass.on(P.C_2_S_PASS_PORT_SENIOR_UNLOCK, (role, { ep_id }) => {
	const key = tokenOf(role, ep_id, ITEM_TYPE.ITEM_PEERLESS_KEY);
	// Checked before the key is used up, so a role that has the line keeps its key.
	if (!key || pass.of(role).record.senior)
		return reply(P.S_2_C_PASS_PORT_SENIOR_UNLOCK, { ep_id: 0 });
	useUp(role, key, 1);
	return [
		taken(key),
		unlock(role),
		reply(P.S_2_C_PASS_PORT_SENIOR_UNLOCK, { ep_id }),
	];
});

/**
 * Leaves drawLevel alone: its low bit stays 0, which lets the next claim pay the senior rewards of
 * all reached levels.
 */
function unlock(role: Role) {
	pass.of(role).record.senior = 1;
	give(role, levels.sRewards.get(SENIOR_PRIZE));
	return reply(P.S_2_C_PASSPORT_RECHARGE, { senior: 1 });
}

const expFor = (level: number) =>
	table("PassPortData").Level[level]?.needExp ?? 0;

function give(role: Role, rewards: readonly SingleReward[] = []): void {
	for (const { costType, tag, num } of rewards)
		if (costType === Kind.GENERAL_SKIN) collectSkin(role, tag);
		else role.gain({ type: costType, id: tag, num });
}
