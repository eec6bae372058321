/*
 * Draws one warehouse cell from a `StoreEntry`, which is either real item data or one of two
 * marker strings. `setData` reduces the markers to a null item for the common parts, then treats
 * the locked cell and the countdown separately. Each call sets every part again, so a row can go
 * from one kind of entry to another without leftovers.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { secondsToNextCell } from "#cache/equipment/warehouseCells";
import { MavoPath } from "#config/MavoPath";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EARNED_CELLS } from "#rules/storeRules";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { qualityColor } from "#utils/qualityColor";
import { isLevelBox } from "./itemUses";

/** An item, an empty cell, or the locked one at the end. */
export type StoreEntry = EquipmentData | "empty" | "locked";

const READY_EFFECT = `${MavoPath.EFFECT_UI}store/QT110`;

/** A cell of the warehouse. A temporary item shows its time left in place of its name. */
export class StoreItemLogic extends ListItem<StoreEntry> {
	override setData(entry: StoreEntry, isSelected = false): void {
		const item = typeof entry === "string" ? null : entry;
		const cell = this.node.part("cell", EquipmentCell);
		cell.show(item, isSelected);
		// Has to follow `show`, which gets null for a locked cell just as it does for an empty
		// one.
		if (entry === "locked") cell.state = "locked";
		this.node.part("name", Label).setFields({
			text: item && !item.isTemporary ? item.name : "",
			color: qualityColor(item?.qualityType ?? 0),
		});
		this.node.need("expire_icon").active = item?.isTemporary ?? false;
		this.drawTime(entry);
		const isReady = item && isLevelBox(item) && item.needLvl <= app.role.level;
		this.node.part("ready", EffectNode).path = isReady ? READY_EFFECT : "";
	}

	/**
	 * The locked cell counts down only while the role has fewer than `EARNED_CELLS` cells, and
	 * reads as ready to open at zero. A temporary item counts down to `lostAt`. Any other entry
	 * stops the clock, which may still be running for what the row showed before.
	 */
	private drawTime(entry: StoreEntry): void {
		const time = this.node.part("expire_time", Countdown);
		if (entry === "locked" && app.role.warehouseNum < EARNED_CELLS) {
			time.color = colors.gain;
			time.run(secondsToNextCell, {
				format: (left) => (left ? DateTimeUtil.downTime(left) : "可开启"),
			});
		} else if (typeof entry !== "string" && entry.isTemporary) {
			time.color = colors.shortage;
			time.until(entry.lostAt);
		} else time.stop();
	}
}
