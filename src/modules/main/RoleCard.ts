import { MavoPath } from "#config/MavoPath";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { partOf, showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { onTap } from "#engine/tap";

const FLAGS: Readonly<Record<number, string>> = {
	[COUNTRY_TYPE.SHU]: "ui_country3",
	[COUNTRY_TYPE.WU]: "ui_country2",
	[COUNTRY_TYPE.WEI]: "ui_country1",
};

/** One of the player's roles, to be chosen among others beside it. */
export abstract class RoleCard extends Component {
	set selected(selected: boolean) {
		showNodes(this.node, { selected });
	}

	/** Chooses this card in place of any other. */
	choose(): void {
		for (const card of this.node.parentNode?.all(RoleCard) ?? [])
			card.selected = card === this;
		this.onChosen();
	}

	protected abstract onChosen(): void;

	/** Writes texts into the labels of these names. */
	protected show(
		country: number,
		isDefault: boolean,
		texts: Readonly<Record<string, string | number>>,
	): void {
		const { node } = this;
		for (const [name, text] of Object.entries(texts))
			partOf(node, name, Label).text = text;
		partOf(node, "country", Sprite).path =
			`${MavoPath.COUNTRY}${FLAGS[country] ?? "ui_country1"}`;
		showNodes(node, {
			is_default: isDefault,
			ui_figure1: !isDefault,
			ui_figure2: isDefault,
			selected: false,
		});
		onTap(node, () => this.choose());
	}
}
