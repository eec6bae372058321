import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	CLAIMED,
	checkinRewards,
	DOUBLE_PRICE,
	type LivenessTask,
	nextCheckinDay,
	rewardRows,
} from "#rules/livenessRules";
import { lang } from "#static_data/lang";
import type { LivenessTable } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { showGain } from "#utils/rewardNotice";
import { spend } from "#utils/spend";

export type VitalityInfo = ReceivedRecord<typeof P.S_2_C_VITALITY_INFO>;

/** Tasks are listed in this order. */
export const TaskState = { DUE: 0, OPEN: 1, CLAIMED: 2 } as const;
export type TaskState = (typeof TaskState)[keyof typeof TaskState];

/** A claimed task's progress, from a server that sends it as a byte. */
const CLAIMED_BYTE = 255;

export const livenessTable = (): Partial<LivenessTable> =>
	app.staticData.livenessJson.data;

export const progressOf = (
	info: VitalityInfo,
	task: LivenessTask,
): number | undefined =>
	info.VitalityItem.find(({ id }) => id === task.ident)?.num;

export function stateOf(info: VitalityInfo, task: LivenessTask): TaskState {
	const num = progressOf(info, task);
	if (num === CLAIMED || num === CLAIMED_BYTE) return TaskState.CLAIMED;
	return num !== undefined && num >= task.total
		? TaskState.DUE
		: TaskState.OPEN;
}

/** Describes reward entries, whose idents are separated by commas. */
export function livenessGoods(idents: string | number): CostInfoData[] {
	const { level } = app.role;
	return rewardRows(livenessTable(), idents, level).map(
		({ costType, value, num, multiplyLv }) =>
			Goods.getCostInfoNew(
				costType,
				num ? value : 0,
				(num || value) * (multiplyLv === 1 ? level : 1),
			),
	);
}

export const rewardsOfDay = (day: number): CostInfoData[] =>
	livenessGoods(checkinRewards(livenessTable(), day));

export function toastGains(rewards: readonly CostInfoData[]): void {
	for (const info of rewards) showGain(info, lang("dialog.active.text15"));
}

/** Whether a claim would be doubled, and the role lacks the gold for that. */
export const lacksDoublePrice = (info: VitalityInfo): boolean =>
	info.selectDouble === 1 && app.role.gold < DOUBLE_PRICE;

/** Something that is due until the record tells that the role has it. */
export interface Claim {
	readonly isDue: (info: VitalityInfo) => boolean;
	readonly send: () => void;
	readonly onGranted?: () => void;
}

export const checkInOf = ({ checkinDays }: VitalityInfo): Claim => ({
	isDue: ({ needCheckin }) => needCheckin === 1,
	send: () => send(P.C_2_S_VITALITY_CHECKIN, {}),
	onGranted: () => {
		toastGains(rewardsOfDay(nextCheckinDay(checkinDays)));
		events.emit(EventEnum.VITAILTY_SIGNIN);
	},
});

/** Sends what is due. A refusal may bring no answer, so the record is asked for behind it and tells what was granted. */
export function claim(...claims: readonly Claim[]): void {
	spend(() => {
		let due = claims.filter(isDue);
		if (!due.length) return null;
		return {
			countsTaps: true,
			run: () => {
				for (const one of due) one.send();
				send(P.C_2_S_VITALITY_LOAD, {});
			},
			onDealt: () => {
				const granted = due.filter((one) => !isDue(one));
				due = due.filter(isDue);
				for (const one of granted) one.onGranted?.();
				return !due.length;
			},
		};
	});
}

const isDue = (claim: Claim): boolean =>
	app.role.vitailtyInfo !== undefined && claim.isDue(app.role.vitailtyInfo);
