/*
 * Turns finished fights into the binary files that the client replays. reportFile puts down the
 * setting, both sides as they set out, the actions round by round, then the result, what is left
 * and the rewards; groupFile lists the armies of a team battle and names the reports of its duels.
 * The fields carry no labels, so the order and width of the writes must match what the reader
 * expects.
 */
import { BattleSideEnum } from "#core/enum/BattleEnum";
import {
	BattleActionType,
	ReportBattleTypeEnum,
	BattleReportVersionEnum as Version,
} from "#core/enum/BattleReportEnum";
import { ByteBuffer } from "#network/ByteBuffer";
import type { BattleAction } from "#utils/BattleAction";
import { BattleReport, REWARDS_WITH_ID } from "#utils/BattleReport";
import { type BattleDuel, BattleReportGroup } from "#utils/BattleReportGroup";
import type { Goods } from "../goods";
import type { Army, Fighter, Party } from "./Army";
import type { Clash } from "./Clash";

/** Where a fight takes place; the client picks the background by it. */
export interface Setting {
	/** A `ReportFieldTypeEnum`. */
	readonly fieldType: number;
	/** A `ReportBattleTypeEnum`; left out, an attack. */
	readonly battleType?: number;
	readonly instanceId?: number;
	readonly npcId?: number;
	readonly areaId?: number;
	readonly isFirst?: boolean;
}

/** Writes the fields of a file one after the other. */
class Writer {
	private readonly buffer = new ByteBuffer();

	get bytes(): Uint8Array {
		return this.buffer.rest;
	}

	char(...values: readonly number[]): this {
		for (const value of values) this.buffer.writeChar(value);
		return this;
	}

	short(...values: readonly number[]): this {
		for (const value of values) this.buffer.writeShort(value);
		return this;
	}

	int(...values: readonly number[]): this {
		for (const value of values) this.buffer.writeInt(value);
		return this;
	}

	/**
	 * The length in front counts bytes, not characters: "刘" is one character but three bytes of
	 * UTF-8.
	 */
	text(text: string): this {
		this.short(Buffer.byteLength(text)).buffer.writeString(text);
		return this;
	}

	list<T>(records: readonly T[], write: (record: T) => void): this {
		this.char(records.length);
		for (const record of records) write(record);
		return this;
	}
}

/** The file of a single fight. */
export function reportFile(
	{ attacker, defender, field, rounds, outcome }: Clash,
	setting: Setting,
	rewards: readonly Goods[] = [],
	version: number = Version.V_110,
): Uint8Array {
	const { fieldType, instanceId = 0, npcId = 0, areaId = 0 } = setting;
	const { battleType = ReportBattleTypeEnum.ATTACK, isFirst } = setting;
	// A fighter still has the soldiers with which it set out, since a Unit keeps its current
	// number in a field of its own.
	const fightersOf = (side: number) =>
		field.units
			.filter((unit) => unit.side === side)
			.map((unit) => unit.fighter);
	const out = new Writer()
		.char(version, fieldType)
		.int(instanceId, npcId, areaId);
	writeSide(out, attacker, fightersOf(BattleSideEnum.LEFT), version);
	writeSide(out, defender, fightersOf(BattleSideEnum.RIGHT), version);
	// A marker stands where an action would have its side, which is how the end of a group or a
	// round is told from the next action. Rounds count from 0 here and from 1 in the file.
	for (const [index, groups] of rounds.entries()) {
		for (const group of groups) {
			for (const action of group) writeAction(out, action);
			out.char(BattleReport.ACTION_GROUP_END);
		}
		out.char(BattleReport.ACTION_SIDE_ROUND, index + 1);
	}
	out.char(BattleReport.ACTION_SIDE_OVER, outcome.result);
	for (const { left } of [outcome.attacker, outcome.defender])
		out.list([...left], ([pos, soldiers]) => out.char(pos).int(soldiers));
	out.char(outcome.grade);
	// No count goes in front of the rewards; the 0 written after them ends the list. A reward of
	// kind 0 would end it too early, hence the filter.
	for (const { type, id = 0, num } of rewards.filter(isWritable)) {
		out.char(type);
		if (REWARDS_WITH_ID.has(type)) out.short(id);
		out.int(num);
	}
	return out.char(0, Number(isFirst ?? false), battleType).bytes;
}

/** The file of a team battle. */
export function groupFile(
	result: number,
	parties: readonly [attackers: Party, defenders: Party],
	duels: readonly BattleDuel[],
): Uint8Array {
	const out = new Writer().char(BattleReportGroup.FORMAT, result);
	for (const party of parties)
		out.text(party.name).list(party.armies, ({ name, level, fighters }) => {
			// The first fighter is the face of the army. An army without fighters gets zeros, so
			// that the fields after it stay in place.
			const { generalId = 0, soldierId = 0 } = fighters[0] ?? {};
			out.text(name).short(level, generalId, soldierId);
		});
	// Looped by hand because list() puts its count in a char, while the duels are counted in a
	// short.
	out.short(duels.length);
	for (const { reportId, attackIdx, defenseIdx } of duels)
		out.text(reportId).char(attackIdx, defenseIdx);
	return out.bytes;
}

/** A kind is one byte, and 0 and 255 end the list. */
const isWritable = ({ type, num }: Goods) => type > 0 && type < 255 && num > 0;

function writeSide(
	out: Writer,
	army: Army,
	fighters: readonly Fighter[],
	version: number,
): void {
	const { name, level, decHurt = 0, masterSkill = 0, book } = army;
	out.text(name).short(level, decHurt, masterSkill);
	// Files below V_110 have no bytes for a book at all; newer ones hold three zeros for an army
	// without one.
	if (version >= Version.V_110)
		out.char(book?.id ?? 0, book?.rank ?? 0, book?.level ?? 0);
	out.char(army.formationId).list(fighters, (one) => {
		const { generalId, skillId, flag = 0, collectionId = 0 } = one;
		out.char(one.pos).short(generalId, skillId, flag, one.level, collectionId);
		out.text(one.name ?? "").short(one.soldierId, one.skillLevel);
		out.int(one.maxSoldiers, one.soldiers);
	});
}

/**
 * Kinds of action differ in layout and nothing states their length, so an unknown kind throws
 * rather than leave a file whose rest cannot be read.
 */
function writeAction(
	out: Writer,
	{ side, action, targets }: BattleAction,
): void {
	out.char(side, action);
	if (action === BattleActionType.ACTION_TYPE_ATK) {
		const [{ pos, skillId, effect }] = targets;
		out.char(pos).int(skillId).char(effect);
	} else if (action === BattleActionType.ACTION_TYPE_HURT)
		out.list(targets, ({ pos, hurt }) => out.char(pos).int(hurt));
	else if (action === BattleActionType.ACTION_TYPE_MORALE)
		out.list(targets, ({ pos, morale }) => out.char(pos).short(morale));
	else if (
		action === BattleActionType.ACTION_TYPE_BUFF ||
		action === BattleActionType.ACTION_TYPE_BUFF2
	) {
		const [target] = targets;
		out.short(target.type).char(target.state);
		// What counts is whether the field is there, not its value, so an extra of 0 is written
		// too.
		if ("extra" in target) out.char(target.extra);
		out.char(target.poses.length, ...target.poses);
	} else throw new Error(`no fight makes actions of kind ${action}`);
}
