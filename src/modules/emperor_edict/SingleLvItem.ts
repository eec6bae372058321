/*
 * Fills a list row with the rewards of one level, one on the ordinary line and up to two on the
 * senior line. It keeps no state of its own and reads the pass anew at each call. A row may be
 * given another level later, so each call also hides the cells that have no reward.
 */
import {
	BIG_OVERFLOW,
	type SingleReward,
	SMALL_OVERFLOW,
} from "#cache/emperor_edict/PassLevels";
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GoodsItem } from "#core/common/GoodsItem";
import { GET_STATUS } from "#core/enum/EmperorEdictEnum";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** A level of the pass with its rewards on both lines. */
export class SingleLvItem extends ListItem<number> {
	override setData(level: number): void {
		const pass = app.role.emperorEdict;
		const [ordinary] = pass.levels.oRewards.get(level) ?? [];
		const [first, second] = pass.levels.sRewards.get(level) ?? [];
		const isAhead = (senior: boolean) =>
			pass.getGetState(senior, level) === GET_STATUS.LV_NOT_ENOUGH;
		this.node.part("bg", Frame).frame = level % 2 ? "well" : "row";
		this.node.part("label_name", Label).text = nameOf(level);
		// Without the senior line the ordinary one decides alone; with it, the row is covered only
		// if the level is too high on both.
		this.node.need("mask").active =
			isAhead(false) && (!pass.isSenior || isAhead(true));
		this.fill("o_reward", ordinary, level, false);
		this.fill("s_reward1", first, level, true);
		this.fill("s_reward2", second, level, true);
	}

	private fill(
		name: string,
		reward: SingleReward | undefined,
		level: number,
		senior: boolean,
	): void {
		const cell = this.node.need(name);
		const [goods] = passGoods(reward && [reward]);
		cell.active = goods !== undefined;
		if (!goods) return;
		const pass = app.role.emperorEdict;
		const state = pass.getGetState(senior, level);
		const isLocked = senior && !pass.isSenior;
		cell.ensure(GoodsItem).setData(goods);
		cell.ensure(ItemCell).state =
			state === GET_STATUS.HAS_GET ? "taken" : "normal";
		cell.need("sp_lock").active = isLocked;
		// The state alone isn't enough: a senior reward gets no red point until the senior line is
		// unlocked.
		cell.need("red_point").active = state === GET_STATUS.CAN_GET && !isLocked;
	}
}

function nameOf(level: number): string {
	if (level === SMALL_OVERFLOW) return lang("passport.text31");
	if (level === BIG_OVERFLOW) return lang("passport.text32");
	return lang("dialog.decompose.text3", level);
}
