/*
 * Decodes one step of a battle from a report's bytes into an object whose `action` tells which
 * shape its `targets` have. The side code has already been read by the caller and is passed in;
 * the byte after it chooses the branch. The small readers share one buffer, and each call moves
 * its position on, so fields must be read in just the order in which the file holds them. Whoever
 * narrows a `BattleAction` by `action` gets the matching target type.
 */
import { BattleActionType } from "#core/enum/BattleReportEnum";
import type { ByteBuffer } from "#network/ByteBuffer";
import { readList } from "./reportFile";

export interface BattleTargetAtk {
	readonly pos: number;
	readonly skillId: number;
	/** A `BattleAtkEffectEnum`, or 0. */
	readonly effect: number;
}

export interface BattleTargetHurt {
	readonly pos: number;
	/** Soldiers lost; negative: soldiers gained. */
	readonly hurt: number;
}

/**
 * A revival has the layout of a hurt record and goes through the same reader, but a record holds
 * just one of them.
 */
export type BattleTargetRelive = BattleTargetHurt;

export interface BattleTargetBuff {
	readonly type: number;
	/** 0 ends the buff. */
	readonly state: number;
	readonly poses: readonly number[];
}

export interface BattleTargetBuff2 extends BattleTargetBuff {
	/** How often the buff lies on the army. */
	readonly extra: number;
}

export interface BattleTargetMorale {
	readonly pos: number;
	/** The change. */
	readonly morale: number;
}

export interface BattleTargetAnimation {
	readonly type: number;
	readonly param: number;
	readonly poses: readonly number[];
}

interface Action<Kind, Targets> {
	/** The side whose slots the targets name. */
	readonly side: number;
	readonly action: Kind;
	readonly targets: Readonly<Targets>;
}

/** Stands for every kind of action that this client doesn't know. */
const UNKNOWN = 0;

/** One step of a battle. */
export type BattleAction =
	| Action<typeof BattleActionType.ACTION_TYPE_ATK, [BattleTargetAtk]>
	| Action<typeof BattleActionType.ACTION_TYPE_HURT, BattleTargetHurt[]>
	| Action<typeof BattleActionType.ACTION_TYPE_BUFF, [BattleTargetBuff]>
	| Action<typeof BattleActionType.ACTION_TYPE_MORALE, BattleTargetMorale[]>
	| Action<typeof BattleActionType.ACTION_TYPE_RELIVE, [BattleTargetRelive]>
	| Action<
			typeof BattleActionType.ACTION_TYPE_ANIMATION,
			[BattleTargetAnimation]
	  >
	| Action<typeof BattleActionType.ACTION_TYPE_BUFF2, [BattleTargetBuff2]>
	| Action<typeof UNKNOWN, []>;

/** Reads the record that follows a side's code. */
export function readAction(buffer: ByteBuffer, side: number): BattleAction {
	const char = () => buffer.readChar();
	// Properties of a literal are evaluated from top to bottom, so their order here is the order
	// of bytes; swapping two would shift the reading.
	const hurt = () => ({ pos: char(), hurt: buffer.readInt() });
	const morale = () => ({ pos: char(), morale: buffer.readShort() });
	const buff = () => ({ type: buffer.readShort(), state: char() });
	const poses = () => readList(buffer, char);
	const action = char();
	switch (action) {
		case BattleActionType.ACTION_TYPE_ATK: {
			// The bytes 05 bf000000 01 give slot 5, skill 191 and effect 1.
			const target = { pos: char(), skillId: buffer.readInt(), effect: char() };
			return { side, action, targets: [target] };
		}
		case BattleActionType.ACTION_TYPE_HURT:
			return { side, action, targets: readList(buffer, hurt) };
		case BattleActionType.ACTION_TYPE_BUFF:
			return { side, action, targets: [{ ...buff(), poses: poses() }] };
		case BattleActionType.ACTION_TYPE_MORALE:
			return { side, action, targets: readList(buffer, morale) };
		case BattleActionType.ACTION_TYPE_RELIVE:
			// No count stands before this record; the array only gives it the same form as the
			// other kinds.
			return { side, action, targets: [hurt()] };
		case BattleActionType.ACTION_TYPE_ANIMATION: {
			const target = { type: char(), param: char(), poses: poses() };
			return { side, action, targets: [target] };
		}
		case BattleActionType.ACTION_TYPE_BUFF2: {
			// `extra` lies between state and slots: 0e00 01 03 02 02 05 gives type 14, state 1,
			// extra 3 and slots 2 and 5.
			const target = { ...buff(), extra: char(), poses: poses() };
			return { side, action, targets: [target] };
		}
		default:
			// Only the kind byte has been consumed, so the caller takes the very next byte as a
			// new code. The code read is replaced by 0, which keeps the union closed.
			return { side, action: UNKNOWN, targets: [] };
	}
}
