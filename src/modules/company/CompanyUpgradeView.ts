/*
 * Lets the player pick a stamp, compare it with its next level and pay to raise it. select() is
 * the centre: it stores the stamp, refreshes the list, arms the button and fills both boxes.
 * Enabling the view requests the stamps, and when they are loaded successor() decides which one to
 * select. A successful raise goes back through select() too, so the list, the button and the boxes
 * stay in step.
 */
import type { StampData } from "#cache/EtchedHouse";
import { PayButton } from "#core/common/PayButton";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import {
	drawStamp,
	type Stamp,
	stampAttribute,
	stampTitle,
} from "#modules/equipment/stamps";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { stampName } from "#utils/GoodsItems";
import { WAIT } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";
import { toast } from "#utils/ui";
import { CompanyStampItem } from "./CompanyStampItem";

/** Raises stamps by one level, for silver and orange jade. */
export class CompanyUpgradeView extends ViewBase {
	private selected?: StampData;
	/** The player's last choice; a new list selects what has become of it, or what stands in its place. */
	private choice?: { readonly stamp: StampData; readonly index: number };
	/** What the button says without a stamp. */
	private refusal = WAIT;

	override onLoad(): void {
		this.list.onPick((stamp) => this.select(stamp));
		listen(this, EventEnum.COMPANY_LOAD_ALL_BAG_STATMPS, () => {
			// Once the stamps are loaded, an empty selection no longer means waiting, so the
			// button gets another reason.
			this.refusal = lang("command.lvl.tip.1");
			this.select(this.successor());
			// This must follow select, which puts the new stamps into the list whose length is
			// read here.
			this.node.need("stamps/empty").active = !this.list.data.length;
		});
		receive(this, P.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE, () => {
			toast(lang("etcheds.upgrade.text16"));
			this.node.part("work/flash", Flash).play();
			// The stamp is kept only while its num isn't zero. Otherwise the selection is cleared,
			// but choice stays, so the next load can still find the successor.
			this.select(this.selected?.num ? this.selected : undefined);
		});
		this.select(undefined);
	}

	override onEnable(): void {
		send(P.C_2_S_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, {});
	}

	private get list(): PickList<StampData> {
		return this.node.part("stamps/list", PickList).of(CompanyStampItem);
	}

	private successor(): StampData | undefined {
		const stamps = app.role.etchedhouse.upgradeStamps;
		if (!this.choice) return stamps[0];
		const { stamp, index } = this.choice;
		const at = (level: number) =>
			stamps.find(
				(one) =>
					one.type === stamp.type &&
					one.equip_id === stamp.equip_id &&
					one.level === level,
			);
		// After a choice of level 2 at index 1, a stamp of level 2 with the same type and item
		// comes first, then one of level 3, then whatever stands at index 1, then the last. An
		// empty list gives undefined.
		return (
			at(stamp.level) ?? at(stamp.level + 1) ?? stamps[index] ?? stamps.at(-1)
		);
	}

	private select(stamp: StampData | undefined): void {
		const stamps = app.role.etchedhouse.upgradeStamps;
		const { list, node } = this;
		const button = node.part("work/btnStripe", PayButton);
		this.selected = stamp;
		// indexOf compares by identity, so the stamp must be an object from the current
		// upgradeStamps; a stale one would give -1.
		list.selectedIndex = stamp ? stamps.indexOf(stamp) : -1;
		list.setData(stamps);
		button.isReady = !!stamp;
		// The action is built from the stamp of this call, not from selected. Without a stamp, the
		// refusal is read when the button asks, so a later change of it is seen.
		button.offer(() => (stamp ? this.raising(stamp) : this.refusal));
		if (!stamp) {
			this.drawBox("before");
			return;
		}
		// Only a real stamp replaces the choice; clearing the selection has returned before this.
		this.choice = { stamp, index: list.selectedIndex };
		const { stamp_json: row, next, slot, type, level } = stamp;
		const attribute = stampAttribute(slot);
		this.drawBox(
			"before",
			row,
			stampTitle(slot, row),
			`${attribute} +${row.value}`,
		);
		this.drawBox(
			"after",
			next,
			stampName(type, level, true),
			attribute + StringUtil.rich(` +${next.value}`, colors.good),
		);
	}

	/**
	 * With the box alone given, the defaults clear the name and the attribute, so nothing of the
	 * former stamp remains.
	 */
	private drawBox(box: string, row?: Stamp, name = "", attribute = ""): void {
		const cell = this.node.part(`work/${box}/cell`, ItemCell);
		drawStamp(cell, row);
		// The name below the cell tells the level.
		cell.count = "";
		this.node.part(`work/${box}/name`, Label).text = name;
		this.node.part(`work/${box}/attribute`, RichText).text = attribute;
	}

	/**
	 * The values are taken from the stamp when the action is made. A confirmed request therefore
	 * names that stamp even if another one is selected meanwhile.
	 */
	private raising({ equip_id, type, stamp_json, cost }: StampData): PaidAction {
		return {
			price: [
				{
					kind: Kind.COIN,
					amount: cost.coin,
					refusal: lang("etched.zhuzao.text17"),
				},
				{
					kind: Kind.ORANGE_JADE,
					amount: cost.jade,
					refusal: lang("etched.zhuzao.text12"),
				},
			],
			question: lang("company.tip.1", cost.coin, cost.jade),
			consumeTip: ConsumeTipEnum.ETCHED_UPGRADE,
			target: [equip_id, type].join(),
			run: () =>
				send(P.C_2_S_ETCHED_HOUSE_STAMP_UPGRADE, {
					epId: equip_id,
					etched_type: type,
					id: stamp_json.ident,
				}),
		};
	}
}
