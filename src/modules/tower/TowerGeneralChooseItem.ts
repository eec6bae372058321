/*
 * Draws one row of the tower's card list, for a general or an item, from a state that the list's
 * owner has worked out. setData looks up the goods behind the card and sets picture, name, price
 * and floor. A tap changes nothing here: it is sent out as an event with the row itself, and the
 * owner answers by calling setSelect on its rows.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { isItemCard } from "#rules/towerRules";
import { lang } from "#static_data/lang";
import type { GeneralCardCfgRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";

/**
 * The flags are computed by TowerGeneralChoose.drawCards. They must be passed in anew when floors,
 * recruits or weapon soul change, since the row checks none of these itself.
 */
export interface CardState {
	readonly card: GeneralCardCfgRow;
	readonly isRecruited: boolean;
	/** Its floor has been passed. */
	readonly isReached: boolean;
	/** It is the next one, and the weapon soul is not enough. */
	readonly isShort: boolean;
}

/** A general or an item that the tower offers. */
export class TowerGeneralChooseItem extends ListItem<CardState> {
	/**
	 * Null until setData has found the goods of a card. The owner reads it from the select event
	 * and compares it by identity to find the chosen row.
	 */
	itemData: GeneralCardCfgRow | null = null;

	override setData({ card, isRecruited, isReached, isShort }: CardState): void {
		const { node } = this;
		const { equipment, general } = app.staticData;
		const isItem = isItemCard(card);
		// An item is found by eqId and a general by generalId, in different tables. Both rows
		// offer the icon, quality and name used below.
		const row = isItem
			? equipment.getItemById(card.eqId)
			: general.getItemById(card.generalId);
		if (!row) return;
		this.itemData = card;

		const portrait = node.part("icon", GeneralPortrait);
		// Both parts are switched each time, so a row that is filled again with the other kind of
		// card doesn't show two pictures.
		portrait.node.active = !isItem;
		node.need("box").active = isItem;
		const picture = picturePath(row.icon);
		if (isItem)
			node
				.part("box/cell", ItemCell)
				.setFields({ picture, quality: row.qualityType });
		else
			portrait.show({
				generalIconFile: picture,
				quality_type: row.qualityType,
			});
		// Grey means neither recruited nor reached. A recruited card keeps its colours whatever
		// its floor.
		for (const sprite of [
			...node.need("icon").all(Sprite),
			...node.need("box").all(Sprite),
		])
			sprite.grey = !isRecruited && !isReached;

		node.part("name", Label).setFields({
			text: row.name,
			color: qualityColor(row.qualityType),
		});
		// The shortage colour can appear on one row at most, since isShort is set just for the
		// card that comes next.
		node.part("soul", Label).setFields({
			text: `${card.needSoul}${lang("tower.generalChoose.soul")}`,
			color: isShort ? colors.shortage : colors.title,
		});
		node.part("layer", Label).setFields({
			text: `${lang("tower.str1")}${card.preLayerId}${lang("tower.str2")}`,
			color: isReached ? colors.gain : colors.quiet,
		});
		node.need("not_achieve_bg").active = isRecruited;
		node
			.ensure(Button)
			.onClick(() =>
				events.emit(EventEnum.TOWER_GENERAL_ITEM_SELECT, { select_node: this }),
			);
	}

	setSelect(isSelected: boolean): void {
		this.node.ensure(RowFrame).isChosen = isSelected;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.TOWER_GENERAL_ITEM_SELECT]: {
			select_node: TowerGeneralChooseItem;
		};
	}
}
