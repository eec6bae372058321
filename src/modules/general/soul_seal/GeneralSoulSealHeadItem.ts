/*
 * Draws one entry of the soul seal list: the general's head, his name, the awake mark and the red
 * point.
 */
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { RedPoint } from "#core/look/RedPoint";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import type { SoulSealData } from "#static_data/SoulSealData";

/** The general of a soul seal, with a red point while he wears none that serves him. */
export class GeneralSoulSealHeadItem extends ListItem<SoulSealData> {
	override setData({ ident, generalId }: SoulSealData): void {
		const { soulSeal } = app.role;
		const general = soulSeal.getOrangeGeneral(generalId);
		const worn = soulSeal.getSoulSealInfoByFamilyKay(generalId);
		const isAwake = !soulSeal.checkSoulSealActive(ident);
		const head = this.node.part("head", GeneralHead);
		head.show(general ?? generalId);
		// For a general who is not owned the quality is set by hand, before the name takes its
		// colour from it.
		if (!general) head.quality = QUALITY_TYPE.QUALITY_6;
		this.node.part("head/name", Label).color = generalColor(head.quality);
		this.node.need("awake").active = isAwake;
		// Without the general there is no point. A worn seal is judged by his battle soldier; with
		// none worn, `isAwake` decides.
		this.node.part("redPoint", RedPoint).shown =
			!!general &&
			(worn ? !soulSeal.checkBattleSoldier(worn, general) : isAwake);
	}
}
