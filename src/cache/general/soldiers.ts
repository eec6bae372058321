/*
 * Turns the server's answers about soldiers into changes of the cached generals, and tells the
 * views by events. Each handler finds its general by the id in the answer and changes him before
 * it emits, so that listeners read the new soldiers. Where the pair in use may have changed, the
 * handlers end in `announceSoldiers`, which stays silent unless that general is the selected one;
 * a transfer emits its own event instead.
 */
import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { RolePower } from "#cache/role/RolePower";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { warn } from "#utils/ui";
import type { GeneralData } from "./GeneralData";
import { reinforcedSoldiers } from "./reinforcedSoldiers";

/** `op` of a rebuilt pair that is taken over. */
export const TAKE_OVER = 0;
/** `state` of a soldier's lock. */
export const SoldierLock = { LOCKED: 0, UNLOCKED: 1 } as const;
/** `b_action` of a skin that was put on. */
export const SKIN_ON = 1;

/** Writes the answers about soldiers into the general whom they name, whether a view waits for them or not. */
export function watchSoldiers(cache: General, on: Listen): void {
	on(P.S_2_C_GENERAL_LIMIT_SOLDIER_NUM, ({ generalId, soldierNum }) => {
		cache.amendGeneralData(generalId, soldierNum, "limit_soldier_num");
		events.emit(
			EventEnum.GENERAL_UPDATE_SOLDIERS,
			cache.getGeneralById(generalId),
		);
	});
	on(P.S_2_C_TRANSFER_SOLDIER_RES, (answer) => {
		const { ret, general_id, soldier_id_1, soldier_id_2 } = answer;
		const general = cache.getGeneralById(general_id);
		if (ret !== 0 || !general) return;
		// `updateNetInfo` leaves unnamed fields alone, so the rebuilt pair has to be set to 0
		// here, or the one offered for the former soldiers would stay.
		general.updateNetInfo({
			soldier_id_1,
			soldier_id_2,
			battle_soldier_id: soldier_id_1,
			rebuild_soldier_id_1: 0,
			rebuild_soldier_id_2: 0,
		});
		events.emit(EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS, general_id);
		send(P.C_2_S_GENARAL_SET_BATTLE_SOLDIER, {
			general_id,
			soldier_id: soldier_id_1,
		});
		RolePower.instance.computeTotalPower();
	});
	on(P.S_2_C_REBUILD_SOLDIER_IDS, (answer) => {
		// Free rebuilds are used up first: with 1 left, this answer makes it 0, and only the next
		// one raises `rebuildSoldierNums`.
		if (cache.isRebuildSoldierFree > 0) cache.isRebuildSoldierFree--;
		else cache.rebuildSoldierNums++;
		// The new pair is only kept beside the present one, which stays in use until the answer
		// with `TAKE_OVER`.
		cache.getGeneralById(answer.general_id)?.updateNetInfo({
			rebuild_soldier_id_1: answer.soldier_id_1,
			rebuild_soldier_id_2: answer.soldier_id_2,
		});
	});
	on(P.S_2_C_REBUILD_SOLDIER_RES, (answer) => {
		const { op, soldier_id_1, soldier_id_2 } = answer;
		if (op !== TAKE_OVER) return warn("没有可替换的改编结果");
		const general = cache.getGeneralById(answer.general_id);
		if (!general) return;
		// Has to be read before the update overwrites `soldier_id_1`. With the pair 11 and 12, 12
		// in battle, a new pair 21 and 22 sends 22 into battle.
		const isFirst = general.battle_soldier_id === general.soldier_id_1;
		general.updateNetInfo({
			soldier_id_1,
			soldier_id_2,
			battle_soldier_id: isFirst ? soldier_id_1 : soldier_id_2,
		});
		announceSoldiers(general);
	});
	on(P.S_2_C_GENERAL_EXTRA_SET_SOLDIER_LOCK, (answer) => {
		// 0 stands for no locked soldier.
		const locked = answer.state === SoldierLock.LOCKED ? answer.soldier_id : 0;
		cache.amendGeneralData(answer.general_id, locked, "lock_soldier_id");
	});
	on(P.S_2_C_REINFORCED_SOLDIER_INFO, ({ general_id, reinforced_soldiers }) =>
		cache.amendGeneralData(
			general_id,
			reinforcedSoldiers(reinforced_soldiers),
			"own_soldiers",
		),
	);
	on(P.S_2_C_REINFORCED_SOLDIER, (answer) => {
		const general = cache.getGeneralById(answer.general_id);
		const { origin_soldier_id: from, current_soldier_id: to } = answer;
		if (general?.replaceSoldier(from, to)) announceSoldiers(general);
	});
	on(P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, (answer) => {
		const general = cache.getGeneralById(answer.general_id);
		if (!general) return;
		const from =
			answer.b_action === SKIN_ON
				? app.staticData.soldier.getItemById(answer.skin_id)?.connectSoldier
				: answer.origin_skin_id;
		// Unused soldier fields hold 0, so replacing from 0 would write the skin into each of
		// them; a missing row gives undefined and is skipped too.
		if (from) general.replaceSoldier(from, answer.skin_id);
		announceSoldiers(general);
		events.emit(EventEnum.GENERAL_SOLDIER_SKIN_SEL_OR_UNSEL);
	});
}

/** Lets the general tab draw a general's soldiers again, if he is the one whom it shows. */
export function announceSoldiers(general_data: GeneralData): void {
	if (general_data.id !== app.role.general.selGeneralId) return;
	events.emit(
		EventEnum.GENERAL_LIST_SELECT_HEAD,
		{ select_node: { general_data } },
		HEAD_MODULE_TYPE.GENERAL_GENERAL,
	);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Tagged with the `HEAD_MODULE_TYPE` of the screen; `is_touch`: the player has tapped him. */
		[EventEnum.GENERAL_LIST_SELECT_HEAD]: {
			readonly select_node: { readonly general_data: GeneralData };
			readonly is_touch?: boolean;
		};
		[EventEnum.GENERAL_UPDATE_SOLDIERS]: GeneralData | undefined;
		[EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS]: number;
	}
}
