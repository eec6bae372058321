/*
 * Lists the role's generals, shows details of the selected one and hands the choice to a callback.
 * The chooser owns the selection: a tap on a row calls onGeneralChoose, which refreshes the info
 * panel and the marks of the rows. A row asks isChosen when it is filled, so the selection must
 * stand before the list gets its data. The callback runs on confirm, not on each tap.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ARENA_CHOOSE_GENERAL_TYPE } from "#core/enum/ArenaEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ChildPopup } from "#core/view/ChildPopup";
import { listen, onGeneralsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { duelStrength } from "./duelStrength";

/** The entry for fighting without a general. */
const NOBODY = { id: 0 } as const;

export type GeneralChoice = GeneralData | typeof NOBODY;

/**
 * Tells a general from NOBODY by the name field, which NOBODY lacks. Both nobody and no choice
 * become undefined.
 */
const generalOf = (choice?: GeneralChoice) =>
	choice && "name" in choice ? choice : undefined;

/** Lets the player choose one of the role's generals. It lies in the prefab of the screen that asks. */
export class ArenaChooseGeneralView extends ChildPopup {
	/**
	 * Compared by identity in isChosen, so it must be the very object that is in the list's data.
	 */
	private chosen?: GeneralChoice;

	/** Shows it. Only the arena, which names no present general, may choose nobody. */
	init(
		confirm: (choice: GeneralChoice) => void,
		presentId?: number,
		type: ARENA_CHOOSE_GENERAL_TYPE = ARENA_CHOOSE_GENERAL_TYPE.ARENA,
	): void {
		const generals = app.role.general.allGenerals;
		const offersNobody =
			presentId === undefined && type === ARENA_CHOOSE_GENERAL_TYPE.ARENA;
		this.show();
		// An unknown or omitted presentId falls back to the first general. If the role has none,
		// chosen stays undefined until a row is tapped.
		this.onGeneralChoose(
			generals.find(({ id }) => id === presentId) ?? generals[0],
		);
		this.list.setData(offersNobody ? [...generals, NOBODY] : generals);
		this.node.part("bg/confirm", Button).onClick(() => {
			// The popup closes in either case, but confirm runs only if something is chosen.
			// NOBODY is an object and so passes this check, although its id is 0.
			this.hide();
			if (this.chosen) confirm(this.chosen);
		});
	}

	isChosen(choice: GeneralChoice): boolean {
		return choice === this.chosen;
	}

	onGeneralChoose(choice?: GeneralChoice): void {
		this.chosen = choice;
		this.node
			.part("bg/general_info", ArenaSelectedGeneralInfoView)
			.init(generalOf(choice));
		// Marks the rows that are there now; one that is filled later takes its mark from isChosen
		// in setData.
		for (const row of this.list.node.all(ArenaGeneralItemView))
			row.selected = row.general === choice;
	}

	private get list(): DataScrollList<GeneralChoice> {
		return this.node.part("bg/list", DataScrollList).of(ArenaGeneralItemView);
	}
}

/** One general of the chooser. */
export class ArenaGeneralItemView extends ListItem<GeneralChoice> {
	general: GeneralChoice = NOBODY;

	set selected(selected: boolean) {
		this.node.need("selected").active = selected;
	}

	override setData(choice: GeneralChoice): void {
		const { node } = this;
		const chooser = node.getAbove(ArenaChooseGeneralView);
		const general = generalOf(choice);
		this.general = choice;
		this.selected = chooser?.isChosen(choice) ?? false;
		node.part("head", GeneralHead).show(general);
		// The nobody row has no general to take a name from, so its label gets a fixed text.
		if (!general)
			node.part("head/name", Label).text = lang("athletics.choose.text5");
		node.need("inFormation").active =
			app.role.formation.generalInDefaultFormation(choice.id);
		node.ensure(Button).onClick(() => chooser?.onGeneralChoose(choice));
	}
}

/** Picture, level and power of the chooser's selected general. */
export class ArenaSelectedGeneralInfoView extends Component {
	private general?: GeneralData;

	override onLoad(): void {
		// Attributes of a general who isn't shown cause no redraw. With nobody shown, the id
		// compared is undefined.
		listen(this, EventEnum.GENERAL_ATTR_COMPOSITIONS, ({ general_id }) => {
			if (general_id === this.general?.id) this.init(this.general);
		});
		onGeneralsChange(this, () => this.init(this.general));
	}

	init(general?: GeneralData): void {
		const { node } = this;
		this.general = general;
		node.part("avatar", GeneralPortrait).show(general);
		node.part("general/value", Label).setFields({
			text: general?.name ?? "",
			color: generalColor(general?.quality_type ?? 0),
		});
		node.part("level/value", Label).text = general?.level ?? "";
		node.part("power/title", Label).text = lang("athletics.choose.text3");
		node.part("power/value", Label).text = duelStrength(general);
	}
}
