import { BattleReportVersionEnum } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ByteBuffer } from "#network/ByteBuffer";
import { type BattleAction, readAction } from "./BattleAction";
import { BattleSide } from "./BattleSide";
import { loadReportFile } from "./reportFile";

export interface BattleRound {
	readonly round: number;
	/** Groups of actions, in the order in which they are played. */
	readonly objects: readonly (readonly BattleAction[])[];
}

export interface BattleReward {
	readonly type: number;
	readonly id: number;
	readonly num: number;
}

/** A report that can be replayed. */
export type PlayableReport = BattleReport & {
	readonly atker: BattleSide;
	readonly defenser: BattleSide;
};

/** Kinds of rewards whose record holds an id. */
export const REWARDS_WITH_ID: ReadonlySet<number> = new Set([
	Kind.EQUIPMENT,
	Kind.MATERIAL,
	Kind.DRAWING,
	Kind.REINFORCED,
	Kind.SEAFOOD,
	Kind.ATTSTONE,
]);

/** The whole course of one battle, as the server has fought it. */
export class BattleReport {
	static readonly ACTION_GROUP_END = 0;
	static readonly ACTION_SIDE_ATK = 1;
	static readonly ACTION_SIDE_DEF = 2;
	static readonly ACTION_SIDE_ROUND = 5;
	static readonly ACTION_SIDE_OVER = 99;
	static readonly MIN_VERSION = BattleReportVersionEnum.V_107;

	/** Of a file that is too old, nothing else is read. */
	readonly version: number;
	readonly fieldType: number = 0;
	readonly instanceId: number = 0;
	readonly npcId: number = 0;
	readonly areaId: number = 0;
	readonly atker?: BattleSide;
	readonly defenser?: BattleSide;
	readonly rounds: readonly BattleRound[] = [];
	readonly result: number = 0;
	/** From 1, the best. */
	readonly battleGrade: number = 0;
	readonly rewards: readonly BattleReward[] = [];
	readonly isFirst: number = 0;
	readonly battleType: number = 0;

	isCompress = false;
	reportId = "";
	host = "";

	/** Returns nothing when the file doesn't come, is damaged or has more than `most` bytes. */
	static load(
		address: string,
		most?: number,
	): Promise<BattleReport | undefined> {
		return loadReportFile(
			address,
			(bytes, isCompress) =>
				Object.assign(
					new BattleReport(bytes),
					{ isCompress },
					placeOf(address),
				),
			most,
		);
	}

	/** Throws when the bytes end too early. */
	constructor(bytes: Uint8Array) {
		const buffer = new ByteBuffer(bytes);
		this.version = buffer.readChar();
		if (this.version < BattleReport.MIN_VERSION) return;
		this.fieldType = buffer.readChar();
		this.instanceId = buffer.readInt();
		this.npcId = buffer.readInt();
		this.areaId = buffer.readInt();
		this.atker = new BattleSide(buffer, this.version);
		this.defenser = new BattleSide(buffer, this.version);
		this.rounds = readRounds(buffer);
		this.result = buffer.readChar();
		this.atker.readLeftGenerals(buffer);
		this.defenser.readLeftGenerals(buffer);
		this.battleGrade = buffer.readChar();
		this.rewards = readRewards(buffer);
		this.isFirst = buffer.readChar();
		this.battleType = buffer.readChar();
	}

	/** False for a file that is too old. */
	isPlayable(): this is PlayableReport {
		return this.version >= BattleReport.MIN_VERSION;
	}

	getRewardTypeAry(type: number): BattleReward[] {
		return this.rewards.filter((reward) => reward.type === type);
	}
}

/** Real battles have some thousand actions in some dozen rounds. */
const MOST_STEPS = 20_000;

/** A round's number stands behind its actions. */
function readRounds(buffer: ByteBuffer): BattleRound[] {
	const rounds: BattleRound[] = [];
	const groups: BattleAction[][] = [];
	const group: BattleAction[] = [];
	let code = buffer.readChar();
	let steps = 0;
	for (; code !== BattleReport.ACTION_SIDE_OVER; code = buffer.readChar()) {
		if (++steps > MOST_STEPS) throw new RangeError("too many steps");
		if (code === BattleReport.ACTION_GROUP_END) groups.push(group.splice(0));
		else if (code === BattleReport.ACTION_SIDE_ROUND)
			rounds.push({ round: buffer.readChar(), objects: groups.splice(0) });
		else group.push(readAction(buffer, code));
	}
	if (group.length) groups.push(group);
	if (groups.length) rounds.push({ round: rounds.length + 1, objects: groups });
	return rounds;
}

function readRewards(buffer: ByteBuffer): BattleReward[] {
	const rewards: BattleReward[] = [];
	for (;;) {
		const type = buffer.readUChar();
		if (type === 0 || type === 255) return rewards;
		const id = REWARDS_WITH_ID.has(type) ? buffer.readUShort() : 0;
		rewards.push({ type, id, num: buffer.readUInt() });
	}
}

/** The report service is told the keeper of a report as a parameter. */
function placeOf(address: string): { reportId: string; host: string } {
	const [path = "", query] = address.split("?");
	const named = new URLSearchParams(query).get("host");
	return {
		reportId: path.slice(path.lastIndexOf("/") + 1).replace(".bat", ""),
		host: named ?? /^\w+:\/\/([^/:]+)/.exec(path)?.[1] ?? "",
	};
}
