/*
 * Draws a war flag with its icon, coloured name and tips. A dropped flag comes with an owner and
 * its own effects, which are packed into an equipment record for the tips; a flag that can still
 * drop has only its id. Both ways end in the same drawing step and differ in the parameters that
 * they give to the tips.
 */
import type { RaidDrop } from "#cache/cross_battle/CrossBattleMsg";
import { EquipmentData } from "#cache/equipment/EquipmentData";
import { FlagEffectData } from "#cache/equipment/FlagEffectData";
import { CommonTips } from "#core/common/CommonTips";
import { drawGoods } from "#core/common/drawGoods";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Goods } from "#utils/Goods";
import { getTipsPfb } from "#utils/goodsTips";

const { EQUIPMENT } = Kind;

/** A war flag that a foe has dropped, or can drop. */
export class DropFlagItem extends Component {
	/** Dropped, with its owner. */
	init({ eqid, effects, name, serverName }: RaidDrop): void {
		const flag = new EquipmentData();
		flag.updateJsonInfo(eqid);
		flag.flagEffects = effects.map((effect) => new FlagEffectData(effect));
		this.show(eqid, [EQUIPMENT, eqid, 0, flag]);
		this.node.part("server_name", Label).text = `[${serverName}]`;
		this.node.part("member_name", Label).text = name;
	}

	/** Nobody has it yet. */
	initNormal(eqid: number): void {
		// The owner's labels aren't touched here, so they keep whatever they held before.
		this.show(eqid, [EQUIPMENT, eqid, 1]);
	}

	private show(eqid: number, params: readonly unknown[]): void {
		const { node } = this;
		const info = Goods.getCostInfo(EQUIPMENT, eqid);
		const cell = node.part("flag_icon", ItemCell);
		drawGoods(cell, info);
		node
			.part("flag_name", Label)
			.setFields({ text: info.name, color: colorText(info.color) });
		// The component is reused when the cell is drawn again, and both functions are replaced,
		// so the tips belong to the latest flag.
		const tips = cell.node.ensure(CommonTips);
		tips.pfbFun = () => getTipsPfb(EQUIPMENT, eqid);
		tips.paramFun = () => params;
	}
}
