/*
 * Fills the detail panel for one card, as either an item or a general. initInfo decides which,
 * switches the matching parts on and hands over to showItem or showGeneral. showGeneral draws the
 * portrait, wires the buttons and returns its facts as data, which initInfo then writes into the
 * attribute rows. An item yields no facts.
 */
import { ColorConfig } from "#core/config/ColorConfig";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors, colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PortraitCell } from "#core/look/PortraitCell";
import { fillPlaces } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";
import { openView, warn } from "#utils/ui";

/** A card grants a general, or, with the general's id 1, an item. */
export interface GeneralCard {
	readonly eqId: number;
	readonly generalId: number;
}

/**
 * A fact without a colour is written in colors.title.
 */
interface CardFact {
	readonly title: string;
	readonly value: string | number;
	readonly color?: string | number;
}

const ITEM_CARD = 1;

/** Describes a general who can be recruited, or the item that a card grants instead. */
export class TowerGeneralRightInfo extends Component {
	initInfo({ eqId, generalId }: GeneralCard): void {
		const { node } = this;
		// Both tests matter. A generalId of 1 with eqId 7 is an item, but with eqId 0 the card is
		// treated as general 1.
		const isItem = generalId === ITEM_CARD && eqId > 0;
		node.need("item").active = isItem;
		node.need("icon").active = node.need("btn_skill").active = !isItem;
		// Stricter than the line above: general 1 without an item shows its portrait and skill
		// button, but no insight button.
		node.need("insightBtn").active = generalId > ITEM_CARD;
		if (isItem) this.showItem(eqId);
		// fillPlaces is called for an item too, with an empty list, so the attribute rows are
		// dealt with on each change of card.
		const facts = isItem ? [] : this.showGeneral(generalId);
		fillPlaces(node.need("attribute_list").nodes, facts, (row, fact) => {
			row.part("title", Label).text = fact.title;
			row.part("value", Label).setFields({
				text: fact.value,
				color: colorText(fact.color ?? colors.title),
			});
		});
	}

	private showItem(id: number): void {
		const item = app.staticData.equipment.getItemById(id);
		if (!item) return;
		const { icon, qualityType, name, Content } = item;
		const place = this.node.need("item");
		place.part("stand/cell", ItemCell).setFields({
			picture: picturePath(icon),
			quality: qualityType,
		});
		place.part("stand/name", Label).setFields({
			text: name,
			color: qualityColor(qualityType),
		});
		// The description may be missing or have no entries, which gives an empty text. Only the
		// first entry is shown.
		place.part("info", Label).text = Content?.[0]?.content ?? "";
	}

	private showGeneral(id: number): CardFact[] {
		const { general, skill, types } = app.staticData;
		const row = general.getItemById(id);
		// An unknown id gives no facts and leaves the portrait and the buttons untouched.
		if (!row) return [];
		this.node.part("icon", PortraitCell).setFields({
			picture: picturePath(row.icon),
			quality: row.qualityType,
		});
		// The handler holds this general's row and id, so it has to be set again for each card.
		// The skill is opened at level 1.
		this.node
			.part("btn_skill", Button)
			.onClick(() =>
				openView(
					V.GENERAL_SKILL_INFO_VIEW,
					{ skill_id: row.skillId, skill_lvl: 1 },
					id,
				),
			);
		this.node.part("insightBtn", Button).onClick(() => {
			// Looked up at the tap and not while drawing, so a change made while the panel is open
			// counts.
			if (app.role.general.inheritCellGenerals.has(id))
				warn(lang("generalAppoint.error.dunwu"));
			else openView(V.GENERAL_INSIGHT_VIEW, { id });
		});
		const color = ColorConfig.GENERAL_GREEN;
		// The order here is the order in which the facts are handed to the attribute rows.
		return [
			{
				title: lang("general.newinfo.label1"),
				value: lang("general.handbook.text8", `${row.name} 1`),
				color: types.getQualityColor(row.qualityType),
			},
			{ title: lang("general.newinfo.label3"), value: row.leader, color },
			{ title: lang("general.newinfo.label4"), value: row.strength, color },
			{ title: lang("general.newinfo.label5"), value: row.intellect, color },
			{ title: lang("general.newinfo.label6"), value: "0/200" },
			{
				title: lang("general.info.label6"),
				value: types.getOccupation(row.occupationType).name ?? "",
			},
			{
				title: lang("general.newinfo.label7"),
				value: skill.getSkillById(row.skillId)?.name ?? "",
				color: colors.link,
			},
		];
	}
}
