import type { AssistantData, SlotName } from "#cache/assistant/AssistantData";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	ASSISTANT_SET_STATE,
	ASSISTANT_TYPE as Chore,
	NPC_TYPE,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { DT_INT, nested, Protocol as P } from "#network/protocol/ProtocolBase";

const { CLOSE, OPEN } = ASSISTANT_SET_STATE;
const LAST_TOWER_CHOICE = 2;

const slot = (entry: AssistantData, name: SlotName, unset: number = CLOSE) =>
	Number(entry.get(name) ?? unset);

/** The slot that holds an elite camp's switch. */
export const campSlot = (ident: number) => `s${ident}` as SlotName;

/** One bit for each draw; a switch that was never set counts as on, and stays so. */
function delegateBits(entry: AssistantData): number {
	return (["s3", "s1", "s0"] as const).reduce((bits, name) => {
		entry.set(name, slot(entry, name, OPEN));
		return 2 * bits + slot(entry, name);
	}, 0);
}

/** One bit for each hermit, then for the three kinds of special guests. */
function talkBits(): number {
	const guests = [
		...app.staticData.npcDialog
			.getInfosByType(NPC_TYPE.GOD)
			.map(({ ident }) => ident),
		CommonConfig.SPECIAL_GENERAL,
		CommonConfig.SPECIAL_DIALOG_NPC,
		CommonConfig.SPECIAL_DIALOG_NPC_GM,
	];
	const { autoNpcList } = app.role.tavern;
	return guests.reduce(
		(bits, id, i) => (autoNpcList.includes(id) ? bits | (1 << i) : bits),
		0,
	);
}

/** The camps that are switched on, or else the first one, behind their count. */
function camps(entry: AssistantData): number[] {
	const { rows } = app.staticData.eliteCfg;
	for (const { ident, needLevel } of rows)
		if (!entry.get(campSlot(ident)) && app.role.level >= needLevel)
			entry.set(campSlot(ident), CLOSE);
	const chosen = rows.filter(
		({ ident }) => slot(entry, campSlot(ident)) === OPEN,
	);
	const idents = (chosen.length ? chosen : rows.slice(0, 1)).map(
		({ ident }) => ident,
	);
	return [idents.length, ...idents];
}

/** The options that follow a chore's type in its request. */
const OPTIONS: Readonly<Record<number, (entry: AssistantData) => number[]>> = {
	[Chore.LEVY]: (entry) => [slot(entry, "s0") || 1],
	[Chore.PATROL]: (entry) => [slot(entry, "s0"), slot(entry, "s1")],
	[Chore.SPIN]: () => [app.role.assistant.workShopCritType, OPEN],
	[Chore.HUNT]: (entry) => [slot(entry, "s0", OPEN)],
	[Chore.JAR]: (entry) => [slot(entry, "s0")],
	[Chore.SMELTING]: () => {
		const { smeltSelCrit, smeltSelGold } = app.role.assistant;
		return [Number(smeltSelCrit), Number(smeltSelGold), OPEN];
	},
	[Chore.INVEST]: (entry) => [slot(entry, "s0"), slot(entry, "s1")],
	[Chore.DELEGATE]: (entry) => [delegateBits(entry)],
	[Chore.PIRATE]: (entry) => [slot(entry, "s0", OPEN)],
	[Chore.TRAIL_TOWER]: (entry) => {
		const choice = slot(entry, "s0", OPEN);
		return [choice <= LAST_TOWER_CHOICE ? choice : OPEN];
	},
	[Chore.TAVERN_TALK]: () => {
		const { isGeneral, isAuotBuy } = app.role.tavern;
		return [Number(isGeneral), talkBits(), Number(isAuotBuy)];
	},
	[Chore.ELITE_CAMP]: camps,
	[Chore.CITY_FIGHT]: (entry) => [slot(entry, "s0")],
	[Chore.WORLD_BOSS]: (entry) => [slot(entry, "s0")],
	[Chore.TRAVELING]: (entry) => [
		slot(entry, "s0"),
		slot(entry, "s1"),
		slot(entry, "s2"),
	],
	[Chore.CONFIDANT_TALK]: (entry) => [slot(entry, "s0"), slot(entry, "s1")],
};

/** Has the server finish a chore. The request is a run of 32-bit numbers: the type, then its options. */
export function sendFinishRequest(entry: AssistantData): void {
	const numbers = [entry.ident, ...(OPTIONS[entry.ident]?.(entry) ?? [])];
	// The answer has the type under the same name.
	const names = numbers.map((_, i) => (i ? `option${i}` : "ident"));
	Connection.get().socketSend(
		P.C_2_S_ASSISTANT_FINISH,
		nested(Object.fromEntries(names.map((name) => [name, DT_INT]))),
		Object.fromEntries(names.map((name, i) => [name, numbers[i] ?? 0])),
	);
}
