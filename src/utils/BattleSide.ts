import { BattleReportVersionEnum } from "#core/enum/BattleReportEnum";
import type { ByteBuffer } from "#network/ByteBuffer";
import { readList, readText } from "./reportFile";

/** A general with his soldiers, as the battle begins. */
export interface BattleUnit {
	/** Its number among the units of its side, from 0. */
	readonly idx: number;
	/** Its slot, 1 to 9. */
	readonly pos: number;
	readonly generalId: number;
	readonly skillId: number;
	/** Item id of the war flag. */
	readonly flag: number;
	readonly level: number;
	/** Id of the general's skin. */
	readonly collectionId: number;
	readonly name: string;
	readonly soldierId: number;
	readonly skillLevel: number;
	readonly maxSoldierNum: number;
	readonly curSoldierNum: number;
}

export interface Survivors {
	readonly pos: number;
	readonly leftSoldierNum: number;
}

/** The attacker or the defender of a report. */
export class BattleSide {
	name: string;
	level: number;
	/** Damage reduction in hundredths of a percent. */
	readonly decHurt: number;
	readonly masterSkill: number;
	readonly bookId: number = 0;
	readonly bookRank: number = 0;
	readonly bookLevel: number = 0;
	readonly formationId: number;
	/** By slot. */
	readonly battleUnits: ReadonlyMap<number, BattleUnit>;
	survivors: readonly Survivors[] = [];

	constructor(buffer: ByteBuffer, version: number) {
		this.name = readText(buffer);
		this.level = buffer.readShort();
		this.decHurt = buffer.readShort();
		this.masterSkill = buffer.readShort();
		if (version >= BattleReportVersionEnum.V_110) {
			this.bookId = buffer.readChar();
			this.bookRank = buffer.readChar();
			this.bookLevel = buffer.readChar();
		}
		this.formationId = buffer.readChar();
		const units = readList(buffer, (idx) => readUnit(buffer, idx));
		this.battleUnits = new Map(units.map((unit) => [unit.pos, unit]));
	}

	readLeftGenerals(buffer: ByteBuffer): void {
		this.survivors = readList(buffer, () => ({
			pos: buffer.readChar(),
			leftSoldierNum: buffer.readInt(),
		})).filter(({ pos }) => this.battleUnits.has(pos));
	}

	/** Soldiers at the start of the battle. */
	get soldiers(): number {
		let sum = 0;
		for (const unit of this.battleUnits.values()) sum += unit.curSoldierNum;
		return sum;
	}

	/** Units without a survivor record don't count. */
	getBattleLosses(): number {
		let lost = 0;
		for (const { pos, leftSoldierNum } of this.survivors)
			lost += (this.battleUnits.get(pos)?.curSoldierNum ?? 0) - leftSoldierNum;
		return Math.max(0, lost);
	}

	isDead(): boolean {
		return this.survivors.every(({ leftSoldierNum }) => leftSoldierNum <= 0);
	}
}

const readUnit = (buffer: ByteBuffer, idx: number): BattleUnit => ({
	idx,
	pos: buffer.readChar(),
	generalId: buffer.readShort(),
	skillId: buffer.readShort(),
	flag: buffer.readShort(),
	level: buffer.readShort(),
	collectionId: buffer.readShort(),
	name: readText(buffer),
	soldierId: buffer.readShort(),
	skillLevel: buffer.readShort(),
	maxSoldierNum: buffer.readInt(),
	curSoldierNum: buffer.readInt(),
});
