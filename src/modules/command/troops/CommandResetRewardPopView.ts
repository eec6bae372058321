/*
 * Asks the player to confirm taking a troop back to the start. On opening it works out the refund
 * from the level and skills reached, lists it in the goods cells, and puts the request behind the
 * confirm button. Nothing is changed locally: the new state arrives through the role's troop
 * cache, which the condition at the end of `init` reads.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { materialInfo } from "#modules/command/materials";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { resetRefund } from "#rules/troopRules";

/** Takes a troop back to its first level, and shows what that returns. */
export class CommandResetRewardPopView extends PopView {
	override init(troop: CommandSoldierData): void {
		const body = this.node.need("bg/body");
		const { eliteForceLvUp, eliteForceSkill } = app.staticData;
		// Time still running counts as one more level: a troop at level 4 with 120 seconds left is
		// handed to `resetRefund` as level 5.
		const reached = {
			level: troop.level + (troop.timeLeft > 0 ? 1 : 0),
			skills: troop.skillsArray.map(({ skillLvl }) => skillLvl),
			country: app.role.countryId,
		};
		const refund = resetRefund(
			troop.row,
			reached,
			eliteForceLvUp.rows,
			eliteForceSkill.rows,
		);
		body.part("question", Label).text =
			`${troop.name}的等级和技能将恢复初始，并返还：`;
		// The row has a fixed set of cells. With three refunds and five cells, the last two find
		// `undefined` and are hidden.
		for (const [i, cell] of body.need("refund").all(GoodsItem).entries()) {
			const materials = refund[i];
			cell.node.active = materials !== undefined;
			if (materials) cell.setData(materialInfo(materials));
		}
		body.part("buttons", ConfirmRow).onConfirm(() =>
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_RESET, {
				soldier_id: troop.id,
			}),
		);
		// The troop is looked up by id each time, so the test sees what the cache holds now. A
		// troop gone from the map counts as level 0, the same as one already reset.
		endWithout(
			this,
			() => (app.role.command.soldiersMap.get(troop.id)?.level ?? 0) > 1,
			EventEnum.COMMAND_UPDATE_INFO_UI_EVENT,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_RESET_REWARD_VIEW]: CommandResetRewardPopView;
	}
}
