/*
 * Lets the player look through the skins that fit one general and switch the selected one on or
 * off. The sets owned and active hold what the server has told, and draw derives the rows and the
 * button from them and from selected. A tap on a row changes selected alone. A press of the button
 * only sends a request, and active changes when the server's message comes.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { SKIN_ON } from "#cache/general/soldiers";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { groupBy } from "#static_data/indexes";
import { lang } from "#static_data/lang";
import type { SoldierRow } from "#static_data/Tables";
import { warn } from "#utils/ui";
import { GeneralSkinItem } from "./GeneralSkinItem";
import { soldierRow } from "./SoldierCard";

/** Lists the skins of a general's kinds of soldiers, and puts them on or takes them off. */
export class GeneralSkinUI extends PopView {
	private general!: GeneralData;
	private owned = new Set<number>();
	private active = new Set<number>();
	/**
	 * The ident of the chosen skin. It is 0 until a row is tapped, and with 0 switchSkin does
	 * nothing.
	 */
	private selected = 0;

	override init(general: GeneralData): void {
		this.general = general;
		const { id: general_id } = general;
		this.list.onRow((row, skin) => {
			row.ensure(GeneralSkinItem).show(skin, {
				isGot: this.owned.has(skin.ident),
				isActive: this.active.has(skin.ident),
				isSelected: skin.ident === this.selected,
			});
			row.ensure(Button).onClick(() => {
				this.selected = skin.ident;
				this.draw();
			});
		});
		this.button.onClick(() => this.switchSkin());

		receive(this, P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_INFO, (answer) => {
			// Draws nothing by itself; the owned skins show with the next draw, such as the one
			// that the answer on active skins brings.
			if (answer.general_id === general_id) this.owned = new Set(answer.skins);
		});
		receive(
			this,
			P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATE_INFO,
			(answer) => {
				if (answer.general_id !== general_id) return;
				this.active = new Set(answer.skins);
				this.draw();
			},
		);
		receive(this, P.S_2_C_GENERAL_EXTRA_SOLDIER_SKINS_UPDATE, (answer) => {
			if (answer.general_id !== general_id) return;
			// The two directions name the skin in different fields: skin_id when it is put on,
			// origin_skin_id when it is taken off.
			if (answer.b_action === SKIN_ON) this.active.add(answer.skin_id);
			else this.active.delete(answer.origin_skin_id);
			this.draw();
		});
		send(P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_INFO, { general_id });
	}

	private get list() {
		return this.node.part("bg/body/listSv", RecyclingList<SoldierRow>);
	}

	private get button(): PushButton {
		return this.node.part("bg/body/activeBtn", PushButton);
	}

	private draw(): void {
		const { button, selected } = this;
		const isOn = this.active.has(selected);
		this.list.setData(skinsOf(this.general));
		button.text = lang(isOn ? "skin.text8" : "skin.text7");
		button.kind = isOn ? "patina" : "gilt";
		// A skin that is on can be taken off even if owned lacks it; one that is off has to be
		// owned for the button to look ready.
		button.isReady = isOn || this.owned.has(selected);
	}

	/** The server decides whether he has the skin, but doesn't answer if he hasn't. */
	private switchSkin(): void {
		const { active, button, general, selected } = this;
		if (!selected) return;
		const id = active.has(selected)
			? P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CANCEL
			: P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_ACTIVATION;
		const values = { general_id: general.id, skin_id: selected };
		if (button.isReady) {
			send(id, values);
			return;
		}
		warn("尚未获得该皮肤");
		// Nobody waits for it.
		Connection.get().send(id, values);
	}
}

/** The skins of his two kinds of soldiers; those of one soldier stand together. */
function skinsOf({ soldier_id_1, soldier_id_2 }: GeneralData): SoldierRow[] {
	const { skinsMap } = app.staticData.soldier;
	// Two soldiers of one type count once, so their skins aren't listed twice; an id without a row
	// gives type 0.
	const kinds = new Set(
		[soldier_id_1, soldier_id_2].map((id) => soldierRow(id)?.type ?? 0),
	);
	const skins = [...kinds].flatMap((kind) => [
		...(skinsMap.get(kind)?.values() ?? []),
	]);
	// Brings skins of one soldier together: skins for soldiers 1, 2, 1 no longer have the 2
	// between them.
	return [...groupBy(skins, (skin) => skin.connectSoldier).values()].flat();
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SKIN_LIST_VIEW]: GeneralSkinUI;
	}
}
