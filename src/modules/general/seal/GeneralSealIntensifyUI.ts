/*
 * Lists the senior seals and shows one of two panels for the picked one: raising if the role has
 * it, combining if not. A selection leads to `draw`; a medal update leads to `fill`, which shows
 * the list again with the same row picked. Replies from the server give toasts or a celebration,
 * and `reload` asks for the medal data on opening and after a purchase.
 */
import { BOUGHT } from "#cache/Medal";
import { EventEnum } from "#core/enum/EventEnum";
import { PickList } from "#core/look/PickList";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { SeniorMedalRow } from "#static_data/Tables";
import { toast } from "#utils/ui";
import { SealCombinePanel } from "./SealCombinePanel";
import { SealIntensifyPanel } from "./SealIntensifyPanel";
import { sealLook } from "./sealLooks";

const reload = () => send(P.C_2_S_MEDAL_INFO, {});

/** Where senior seals are combined, raised and demoted. */
export class GeneralSealIntensifyUI extends ViewBase {
	override onLoad(): void {
		// The handlers are set before `fill` and `reload` below, so that the first selection is
		// drawn and the server's answer finds its listener.
		this.list.onSelect(() => this.draw());
		listen(this, EventEnum.EQUIP_MEDAL_UPDATE, () => this.fill());
		receive(this, P.S_2_C_MEDAL_INTENSIFY, ({ medal_id, level }) => {
			// Another seal may have been picked before the reply came, and its panel must not
			// celebrate.
			if (medal_id === this.list.picked?.ident) this.intensify.celebrate(level);
		});
		receive(this, P.S_2_C_MEDAL_COMBINE, ({ new_medal_id }) => {
			toast(
				lang("bless.award.congra") +
					sealLook(new_medal_id).name +
					lang("rank.power.text12"),
			);
		});
		receive(this, P.S_2_C_BUY_MEDAL, ({ ret }) => {
			if (ret === BOUGHT) reload();
		});
		receive(this, P.S_2_C_MEDAL_REBUILD, ({ num, tigerAmulet }) => {
			const amulets = tigerAmulet
				? `,${lang("general.seal.intensify.tip.0")}*${tigerAmulet}`
				: "";
			toast(
				lang("bless.award.congra") + lang("dialog.gift.text19") + num + amulets,
			);
		});
		this.fill();
		reload();
	}

	private get list() {
		return this.node.part("screen/body/left/list", PickList<SeniorMedalRow>);
	}

	private get intensify() {
		return this.node.part("screen/body/intensify", SealIntensifyPanel);
	}

	private fill(): void {
		const { list } = this;
		const before = list.picked;
		// Gives 0 for an owned seal and 1 for a missing one, so the owned come first. `toSorted`
		// sorts a copy and is stable: the static table stays as it is, and its order holds within
		// both groups.
		const lacks = ({ ident }: SeniorMedalRow) =>
			Number(!app.role.medal.getSeal(ident));
		const rows = app.staticData.seniorMedal.rows.toSorted(
			(a, b) => lacks(a) - lacks(b),
		);
		list.show(rows, (row) => row === before);
	}

	private draw(): void {
		const row = this.list.picked;
		const seal = row && app.role.medal.getSeal(row.ident);
		const combine = this.node.part("screen/body/combine", SealCombinePanel);
		// With nothing picked both panels are hidden, otherwise one of them is active.
		this.intensify.node.active = !!seal;
		combine.node.active = !!row && !seal;
		if (row && seal) this.intensify.show(row, seal);
		else if (row) combine.show(row);
	}
}
