/*
 * Pairs the list of the role's own generals with a raid card that follows the selection. A
 * selection or a change of the generals' data redraws the card, and the server's answer to a
 * choice closes the view.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { PopView } from "#core/view/PopView";
import { onGeneralsChange, receiveOwn } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { GeneralListUI } from "#modules/general/list/GeneralListUI";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { RaidGeneralCard } from "./RaidGeneralCard";

/** The choice of the general whom the role sends into a raid. */
export class SelectGeneralView extends PopView {
	override init(): void {
		// The list looks for it when it starts.
		app.role.general.openFromBattle = true;
	}

	override onLoad(): void {
		// Points the list at the general already sent into the raid, or at 0 when there is none.
		this.node.part("bg/general_list_ui", GeneralListUI).scrollGeneralId =
			app.role.crossBattle.selfMember?.general.generalId ?? 0;
		onGeneralSelected(this, HEAD_MODULE_TYPE.NONE, (general) =>
			this.show(general),
		);
		// The selected general's numbers may have changed, so he is drawn again; without a
		// selection the card stays as it is.
		onGeneralsChange(this, () => {
			const { selected } = this.node.part("bg/general_list_ui", GeneralListUI);
			if (selected) this.show(selected);
		});
		receiveOwn(this, P.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, ({ err_code }) => {
			// An error code other than 0 keeps the view open for another choice.
			if (!err_code) this.disposeSelf();
		});
	}

	private show(general: GeneralData): void {
		// Translates the field names of GeneralData into those of a raid general; policy, for one,
		// comes from mental.
		this.node.part("bg/card", RaidGeneralCard).show({
			generalId: general.id,
			generalLevel: general.level,
			soldierId: general.battle_soldier_id,
			skillId: general.skill_id,
			leader: general.leader,
			attack: general.attack,
			policy: general.mental,
			curSlodierNums: general.current_soldiers,
			navyLevel: general.navy_level,
		});
	}
}
