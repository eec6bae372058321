import { ColorConfig } from "#core/config/ColorConfig";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors, colorText } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { openView, warn } from "#utils/ui";

/** A card grants a general, or, with the general's id 1, an item. */
export interface GeneralCard {
	readonly eqId: number;
	readonly generalId: number;
}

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
		const isItem = generalId === ITEM_CARD && eqId > 0;
		node.need("info").active = isItem;
		node.need("btn_skill").active = !isItem;
		node.need("insightBtn").active = generalId > ITEM_CARD;
		const facts = isItem ? this.showItem(eqId) : this.showGeneral(generalId);
		for (const [i, row] of node.need("attribute_list").nodes.entries()) {
			const fact = facts[i];
			row.active = fact !== undefined;
			if (!fact) continue;
			row.part("title", Label).text = fact.title;
			row.part("value", Label).setFields({
				text: fact.value,
				color: colorText(fact.color ?? colors.title),
			});
		}
	}

	private showItem(id: number): CardFact[] {
		const item = app.staticData.equipment.getItemById(id);
		if (!item) return [];
		this.showIcon(item);
		this.node.part("info", Label).text = item.Content?.[0]?.content ?? "";
		return [
			{
				title: lang("eq1"),
				value: item.name,
				color: app.staticData.types.getQualityColor(item.qualityType),
			},
			{ title: lang("jq2"), value: 0 },
		];
	}

	private showGeneral(id: number): CardFact[] {
		const { general, skill, types } = app.staticData;
		const row = general.getItemById(id);
		if (!row) return [];
		this.showIcon(row);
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
			if (app.role.general.inheritCellGenerals.has(id))
				warn(lang("generalAppoint.error.dunwu"));
			else openView(V.GENERAL_INSIGHT_VIEW, { id });
		});
		const color = ColorConfig.GENERAL_GREEN;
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

	private showIcon({
		icon,
		qualityType,
	}: {
		icon: string;
		qualityType: number;
	}): void {
		this.node.part("icon", PortraitCell).setFields({
			picture: picturePath(icon),
			quality: qualityType,
		});
	}
}
