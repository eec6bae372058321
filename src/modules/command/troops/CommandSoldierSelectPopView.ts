/*
 * Lets the player choose a troop for one general. `init` fills the list, and picking a row runs
 * `offer`, which fills the card, the rates and the skills and sets the button to appoint or to
 * dismiss. Which of the two it is depends on the general's `military_id` in the role's cache. A
 * click only sends the request; the window closes when the answer comes.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { CommonTips } from "#core/common/CommonTips";
import { EventEnum } from "#core/enum/EventEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { ratesOf } from "#modules/general/soldiers/eliteTroops";
import { SoldierRates } from "#modules/general/soldiers/SoldierRates";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { CommandArmyItem } from "./CommandArmyItem";
import { CommandSkillItem } from "./CommandSkillItem";

/** Puts a general in command of a troop, or takes him out of the one that he commands. */
export class CommandSoldierSelectPopView extends PopView {
	/**
	 * Set in `init` before the list is shown, because `commands` and `offer` read it from the
	 * list's callbacks.
	 */
	private generalId = 0;

	override init(
		candidates: ReadonlyMap<number, CommandSoldierData>,
		generalId: number,
	): void {
		const list = this.node.part("bg/list", PickList<CommandSoldierData>);
		this.generalId = generalId;
		list.onRow((row, troop) =>
			row.ensure(CommandArmyItem).show(troop, generalId),
		);
		// The last function marks the troop that the general commands at present.
		list
			.onPick((troop) => this.offer(troop))
			.show([...candidates.values()], (troop) => this.commands(troop));
		// Selects the current row anew after a cache update, so the player's choice stays where it
		// was.
		listen(this, EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, () =>
			list.select(list.selectedIndex),
		);
	}

	override onLoad(): void {
		const close = () => this.disposeSelf();
		// Either answer ends the window, so nothing here has to be redrawn after a success.
		receiveOwn(this, P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, close);
		receiveOwn(
			this,
			P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN,
			close,
		);
	}

	private commands({ id }: CommandSoldierData): boolean {
		// A general who isn't found gives `undefined`, which equals no id, so each troop is then
		// offered for appointment.
		return app.role.general.getGeneralById(this.generalId)?.military_id === id;
	}

	private offer(troop: CommandSoldierData): void {
		// The general and `isHis` are fixed for this drawing, and the click handler uses these
		// copies. The button therefore sends what its label says, and changes sides only when
		// `offer` runs again.
		const general_id = this.generalId;
		const isHis = this.commands(troop);
		const button = this.node.part("bg/btnSure", PushButton);
		this.node.part("bg/card/iconSp", Sprite).replaceBy(troop.soliderIcon);
		this.node.part("bg/card/desc", Label).text = troop.desc;
		this.node.part("bg/rates", SoldierRates).show(ratesOf(troop));
		for (const [i, item] of this.node
			.need("bg/skills")
			.all(CommandSkillItem)
			.entries()) {
			// The same items serve each troop that is picked, so the tip's functions are set again
			// every time. An item beyond the troop's skills gets `undefined` and is hidden by
			// `show`.
			const tips = item.node.ensure(CommonTips);
			item.show(troop.skillsArray[i]);
			tips.pfbFun = () => TIPS_PATH.COMMAND;
			tips.paramFun = () => [troop.skillsArray[i]];
		}
		button.text = isHis ? "卸任" : "统领";
		button.kind = isHis ? "cinnabar" : "gilt";
		button.onClick(() =>
			isHis
				? send(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, {
						general_id,
					})
				: send(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, {
						soldier_id: troop.id,
						general_id,
					}),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_SOLIDER_SELECT_VIEW]: CommandSoldierSelectPopView;
	}
}
