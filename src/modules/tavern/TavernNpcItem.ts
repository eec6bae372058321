/*
 * Fills a row with a guest's portrait, name, kind and gifts. `setData` looks up the kind's name in
 * static data, and `giftsOf` turns rewards and effects into coloured lines. The row adds no state
 * of its own, so it can be filled again for another guest.
 */
import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors, colorText } from "#core/look/colors";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { isSpecialGeneral } from "#rules/tavernRules";
import { goodsText } from "#utils/goodsText";
import { StringUtil } from "#utils/StringUtil";

/** A guest: portrait, name and kind, and what he gives. */
export class TavernNpcItem extends ListItem<TavernNpcData> {
	override setData(guest: TavernNpcData): void {
		const { node } = this;
		const { name, nameColor: color, npcType } = guest;
		const kind = app.staticData.types.getTypesByKeyAndIdent(
			"TavernNpc",
			npcType,
		);
		node
			.part("portrait", GeneralPortrait)
			.show({ generalIconFile: guest.icon });
		node.part("name", Label).setFields({ text: name, color });
		// A kind without a static row leaves the text empty instead of failing.
		node.part("kind/text", Label).setFields({ text: kind?.name ?? "", color });
		node.part("gifts", RichText).text = giftsOf(guest).join("\n");
	}
}

/**
 * Rewards come before effects, one line each, so two rewards and one effect make three lines. The
 * result is never empty: a guest without either gets a single hint that depends on his kind.
 */
function giftsOf({ rewardList, effectList, npcType }: TavernNpcData): string[] {
	const gifts = [
		...rewardList.map((goods) =>
			goodsText(goods, StringUtil.rich(goods.desc, colorText(goods.color))),
		),
		...effectList.map(({ text, colorHex }) => StringUtil.rich(text, colorHex)),
	];
	if (gifts.length) return gifts;
	const hint = isSpecialGeneral(npcType) ? "招募进度" : "把酒言欢";
	return [StringUtil.rich(hint, colors.body)];
}
