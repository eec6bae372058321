/*
 * Decides which of three panels works on the selected item, and reports what the server answers.
 * Selection, a change of goods and the demote buttons all end in draw, which derives the picture
 * from item and isDemoting, so these are set first and drawn afterwards. Answers take another
 * path: they are matched to an item by its id, told in toasts and then passed on as an event.
 */
import { levelOutcome } from "#cache/Equipment";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { EQUIP_ACTION, FLAG_UPGRADE_RES } from "#core/enum/ItemEnum";
import { isFlag } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";
import { DemotePanel } from "./DemotePanel";
import { followSelection } from "./EquipHandleList";
import { FlagUpgradePanel } from "./FlagUpgradePanel";
import { Showcase } from "./Showcase";
import { StrengthenPanel } from "./StrengthenPanel";

type Action = ReceivedRecord<typeof P.S_2_C_EQUIPMENT_ACTION>;
type FlagUpgrade = ReceivedRecord<typeof P.S_2_C_BATTLE_FLAG_UPGRADE>;

/** The middle of the strengthening tab: the panel that fits the selected item, and what became of each request. */
export class IntensifyMiddleBox extends Component {
	private item: EquipmentData | null = null;
	private isDemoting = false;

	override onLoad(): void {
		followSelection(this, (item) => {
			// Picking another item leaves demoting, while the same item announced again keeps it
			// open.
			if (item !== this.item) this.isDemoting = false;
			this.item = item;
			this.draw();
		});
		// Costs and ready buttons depend on what the role owns.
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_EQUIPMENT_ACTION, (answer) =>
			this.onAnswer(answer.ep_db_id, (item) => this.onAction(item, answer)),
		);
		receive(this, P.S_2_C_BATTLE_FLAG_UPGRADE, (answer) =>
			this.onAnswer(answer.eqId, (flag) => this.onFlagUpgrade(flag, answer)),
		);
		this.node
			.part("equipment/btn_one_key_down", Button)
			.onClick(() => this.showDemoting(true));
		this.node
			.part("demote", DemotePanel)
			.buttons.onCancel(() => this.showDemoting(false));
		app.guide.doNextGuide();
	}

	private get showcase(): Showcase {
		return this.node.part("showcase", Showcase);
	}

	private showDemoting(isDemoting: boolean): void {
		this.isDemoting = isDemoting;
		this.draw();
	}

	private draw(): void {
		const { node, item, isDemoting } = this;
		const flag = item && isFlag(item) ? item : null;
		// At most one panel gets an item: a flag goes to the flag panel even while isDemoting is
		// set, other equipment to one of the other two.
		const equipment = flag ? null : item;
		this.showcase.show(item);
		node.need("empty").active = !item;
		node.part("flag", FlagUpgradePanel).show(flag);
		node.part("equipment", StrengthenPanel).show(isDemoting ? null : equipment);
		node.part("demote", DemotePanel).show(isDemoting ? equipment : null);
	}

	private onAnswer(dbid: number, report: (item: EquipmentData) => void): void {
		// The item may have left the list before its answer arrives, and an inactive box stays
		// quiet. In both cases neither toast nor event follows.
		const item = app.role.equipment.equipList.get(dbid);
		if (!item || !this.isActive) return;
		report(item);
		// Sent after a refused request too, since report doesn't say how it went.
		events.emit(EventEnum.EQ_INTENSIFY_UPDATE_INFO, {
			ep_level: item.level,
			dbid,
		});
	}

	private onAction(item: EquipmentData, answer: Action): void {
		if (answer.ret !== ServerRetEnum.SUCCESS) return;
		// A successful action that is not an upgrade is told as a demotion.
		if (answer.action_id === EQUIP_ACTION.UPGRADE) {
			this.celebrate(item);
			app.guide.doTimesNextGuide(answer.ep_level);
		} else for (const text of demotionToasts(item, answer)) toast(text);
	}

	private onFlagUpgrade(flag: EquipmentData, { ret }: FlagUpgrade): void {
		if (ret === FLAG_UPGRADE_RES.UPGRADED) this.celebrate(flag);
	}

	private celebrate(item: EquipmentData): void {
		toast(levelOutcome(item, "dialog.intensify.text3"));
		// A late answer may concern an item that is no longer selected. It still gets its toast,
		// but the flash would play over the wrong item.
		if (item === this.item) this.showcase.flash();
	}
}

function demotionToasts({ name }: EquipmentData, { add_money, jade }: Action) {
	const returned = lang("dialog.intensify.text20");
	return [
		`${lang("dialog.intensify.text5")}[${name}]${lang("dialog.intensify.text6")}`,
		`${returned}[${add_money}]${lang("dialog.intensify.text21")}`,
		`${returned}[${jade}]${lang("allactivity.chengyu")}`,
	];
}
