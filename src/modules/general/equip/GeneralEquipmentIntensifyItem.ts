/*
 * Draws one row of the strengthening list and offers buttons to lower, raise or maximise its
 * levels. The row keeps no count of its own: each button passes the wanted number to `choose`,
 * which warns or emits it. The listener stores the number and hands it back through `setData`, so
 * the handlers start from the levels last drawn.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { events } from "#framework/events";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { wearerOf } from "#modules/equipment/itemTexts";
import { asGoods, levelCap, pricingOf } from "#modules/equipment/strengthening";
import {
	affordableLevels,
	type Price,
	upgradeCost,
} from "#rules/intensifyCost";
import { lang } from "#static_data/lang";
import { checkPrice } from "#utils/price";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

interface Choice {
	/** Levels to add. */
	readonly levels: number;
	/** What may be spent on this item. */
	readonly purse: () => Price;
}

/**
 * Stands in when `setData` gets no second argument: no levels added and nothing to spend.
 */
const NO_CHOICE: Choice = { levels: 0, purse: () => ({ coin: 0, jade: 0 }) };

/** An item, and by how many levels it shall be strengthened. */
export class GeneralEquipmentIntensifyItem extends ListItem<EquipmentData> {
	override setData(item: EquipmentData, { levels, purse } = NO_CHOICE): void {
		const { node } = this;
		const { effectName, effectCurVal, effectIncrease, level } = item;
		// The gain is linear in the levels: 3 levels at an `effectIncrease` of 5 read " +15".
		const gain = StringUtil.rich(` +${levels * effectIncrease}`, colors.gain);
		node.part("cell", EquipmentCell).show(item);
		node.part("lblName", Label).setFields({
			text: item.name,
			color: qualityColor(item.qualityType),
		});
		node.part("wearer", Label).setFields(wearerOf(item));
		node.part("value", RichText).text =
			`${effectName} ${effectCurVal}${levels ? gain : ""}`;
		// The two numbers are added before the text is joined on, so level 4 with 2 more levels
		// reads 6.
		node.part("lblLv", Label).setFields({
			text: level + levels + lang("eq.lvl"),
			color: levels ? colors.gain : colors.title,
		});
		const addMost = () => {
			// The purse is asked at the tap, not when the row is drawn, because choices on other
			// rows change what is left.
			const left = purse();
			const pricing = pricingOf(item);
			const [silver, jade] = asGoods(upgradeCost(pricing, level, level + 1));
			const next = [
				{ ...silver, owned: () => left.coin },
				{ ...jade, owned: () => left.jade },
			];
			// The price of the next single level is checked against the purse, not against the
			// role's whole stock. At the cap this check is skipped, so that `choose` can give the
			// warning about the cap.
			if (level < levelCap() && !checkPrice(next)) return;
			const most = affordableLevels(pricing, level, levelCap(), left);
			// At least 1 is passed on. At the cap that is already one level too many, which
			// triggers the warning.
			choose(item, Math.max(1, most));
		};
		node.part("delBtn", Button).onClick(() => choose(item, levels - 1));
		node.part("addBtn", Button).onClick(() => choose(item, levels + 1));
		node.part("maxBtn", Button).onClick(addMost);
	}
}

function choose({ dbId, level }: EquipmentData, lvl: number): void {
	// The cap is tested for positive numbers only, so an item can be taken out of the choice
	// whatever its level.
	if (lvl > 0 && level + lvl > levelCap())
		warn(lang("dialog.intensify.error5"));
	else
		events.emit(EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST, {
			db_id: dbId,
			lvl,
		});
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Levels to add to an item; 0 or less takes it out of the choice. */
		[EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST]: {
			readonly db_id: number;
			readonly lvl: number;
		};
	}
}
