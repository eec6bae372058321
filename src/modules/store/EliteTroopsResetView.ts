import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { ViewModule } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { receiveOwn } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { loadTroops } from "#modules/command/troops/training";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { ask, type FreeAction } from "#utils/spend";
import { warn } from "#utils/ui";
import { ChoiceStrip } from "./ChoiceStrip";

const NO_TROOP = "暂无可重置的精锐";

/** Spends an item to take back the training of one elite troop. */
export class EliteTroopsResetView extends PopView {
	private readonly request = new SingleRequest(this);

	override init(item: EquipmentData): void {
		const body = this.node.need("bg/body");
		const troops = [...app.role.command.soldiersMap.values()].filter(
			({ level }) => level > 1,
		);
		const strip = body.part("choices", ChoiceStrip);
		this.node.need("empty").active = !troops.length;
		strip.show(
			troops.map(({ name, level, soliderIcon }) => ({
				name: `${name} ${level}级`,
				icon: soliderIcon,
				quality: item.qualityType,
				num: 1,
				isFace: true,
			})),
			0,
		);
		const buttons = body.part("buttons", ConfirmRow);
		buttons.confirm.kind = troops.length ? "cinnabar" : "clay";
		buttons.onConfirm(() => {
			const troop = troops[strip.picked];
			if (!troop) return warn(NO_TROOP);
			ask(() => this.resetting(item, troop.id));
		});
	}

	private resetting(
		item: EquipmentData,
		soldier_id: number,
	): FreeAction | null {
		const troop = app.role.command.soldiersMap.get(soldier_id);
		if (!troop || troop.level <= 1) return null;
		return {
			question: `确定使用${item.name}重置${troop.name}吗？`,
			run: () => {
				this.request.send(P.C_2_S_USE_ELITE_TROOPS_RESET, {
					soldier_id,
					eqId: item.dbId,
				});
				loadTroops();
			},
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
		[ViewModule.ElITE_TROOPS_RESET_VIEW]: EliteTroopsResetView;
	}
}
