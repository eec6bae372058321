/*
 * Lets the player pick a trained elite troop and spend an item on resetting it. The troops on
 * offer are rebuilt whenever the command data changes, and the strip is redrawn with them.
 * Confirming turns the picked index into a troop id, and that id is checked again before the
 * request is sent. The server's answer closes the view.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ask, type FreeAction } from "#utils/spend";
import { warn } from "#utils/ui";
import { ChoiceStrip } from "./ChoiceStrip";

const NO_TROOP = "暂无可重置的精锐";

/** Spends an item to take back the training of one elite troop. */
export class EliteTroopsResetView extends PopView {
	/**
	 * In the order of the cards, since the picked index is looked up here. It has to change
	 * together with the strip.
	 */
	private troops: readonly CommandSoldierData[] = [];

	override init(item: EquipmentData): void {
		// A training may end meanwhile.
		listen(this, EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, () =>
			this.offer(item),
		);
		endWithout(
			this,
			() => app.role.equipment.allEquipList.has(item.dbId),
			EventEnum.EQUIP_DELETE_FINISHED,
		);
		this.offer(item);
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			const troop = this.troops[this.strip.picked];
			if (!troop) return warn(NO_TROOP);
			// Hands over the id and not the index, because the list may be rebuilt while the
			// question is open.
			ask(() => this.resetting(item, troop.id));
		});
	}

	private get strip(): ChoiceStrip {
		return this.node.part("bg/body/choices", ChoiceStrip);
	}

	private offer({ qualityType }: EquipmentData): void {
		const { node, strip } = this;
		// Read before the list is replaced, as the index belongs to the old one. If the second of
		// three troops is picked and the first drops out, the pick moves from index 1 to 0 and
		// stays on the same troop. A troop that is gone gives -1, which becomes 0, the first card.
		const picked = this.troops[strip.picked]?.id;
		const troops = [...app.role.command.soldiersMap.values()].filter(
			({ level }) => level > 1,
		);
		this.troops = troops;
		node.need("empty").active = !troops.length;
		strip.show(
			troops.map(({ name, level, soliderIcon }) => ({
				name: `${name} ${level}级`,
				icon: soliderIcon,
				quality: qualityType,
				num: 1,
				isFace: true,
			})),
			Math.max(
				0,
				troops.findIndex(({ id }) => id === picked),
			),
		);
		node.part("bg/body/buttons", ConfirmRow).confirm.isReady =
			troops.length > 0;
	}

	private resetting(
		item: EquipmentData,
		soldier_id: number,
	): FreeAction | null {
		const troop = app.role.command.soldiersMap.get(soldier_id);
		// The troop may have vanished or fallen to level 1 meanwhile; null then means there is
		// nothing to ask or send.
		if (!troop || troop.level <= 1) return null;
		return {
			question: `确定使用${item.name}重置${troop.name}吗？`,
			run: () =>
				send(P.C_2_S_USE_ELITE_TROOPS_RESET, {
					soldier_id,
					eqId: item.dbId,
				}),
		};
	}

	override onLoad(): void {
		receiveOwn(
			this,
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
			() => {
				this.disposeSelf();
			},
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ElITE_TROOPS_RESET_VIEW]: EliteTroopsResetView;
	}
}
