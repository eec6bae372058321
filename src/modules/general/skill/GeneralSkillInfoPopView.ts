/*
 * Shows a skill's card and the buffs it names, with buttons for its demos. The general's record is
 * optional: with it, the popup follows the skill's level as it rises and leads to the upgrade
 * view; without it, the popup only describes. All the work is done in `init`, which ends early
 * when there is no record, so whatever a plain description needs must come before that return.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { fixSureAndCancelPosInLayout } from "#core/manager/ui/ScreenFit";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { openView, warn } from "#utils/ui";
import { buffLines } from "./buffLines";
import { bindDemos } from "./demos";
import { SkillCard, skillName } from "./SkillCard";

/** Describes a skill. With a general's record it also leads to raising it. */
export class GeneralSkillInfoPopView extends PopView {
	override init(
		{
			skill_id,
			skill_lvl,
		}: { readonly skill_id: number; readonly skill_lvl?: number },
		generalId: number,
		general?: GeneralData | null,
	): void {
		const { skill: skills, skillUpgrade } = app.staticData;
		const body = this.node.need("bg/body");
		const card = body.part("skill", SkillCard);
		this.node.part("bg/title", Label).text = skillName(skill_id);
		// A missing level, or 0, is shown as level 1.
		card.show(skill_id, skill_lvl || 1);
		listen(this, EventEnum.GENERAL_SKILL_UPGRADE, ({ id, skill_level }) => {
			// The event tells of any general, so the id is compared. Without a record
			// `general?.id` is undefined, which equals no id, and the card stays as it is.
			if (id === general?.id) card.show(skill_id, skill_level);
		});

		const lines = buffLines(skills.getItemById(skill_id) ?? {}).map(
			({ name, text }) => StringUtil.rich(`[${name}] : `, colors.link) + text,
		);
		// The separator goes with the text, so that it doesn't stand over nothing when the skill
		// has no buffs.
		body.need("separator").active = body.need("buffs").active =
			lines.length > 0;
		body.part("buffs", RichText).text = lines.join("\n");

		const buttons = body.need("buttons");
		const upgrade = buttons.part("btnUpgrade", Button);
		// Bound before the early return, as demos need only the general's id and work without the
		// record.
		bindDemos(buttons, generalId);
		upgrade.node.active = !!general;
		if (!general) return;
		fixSureAndCancelPosInLayout(upgrade.node, buttons.need("btnDemo100"));
		upgrade.onClick(() => {
			if (skillUpgrade.canUpLevel(skill_id))
				openView(V.GENERAL_SKILL_UPGRADE_VIEW, general);
			else warn(lang("general.strong.tip.1"));
		});
	}
}

declare module "#core/view/Views" {
	// Merges into the shared interface and ties the view's key to this class. It exists for the
	// type checker only and does nothing at run time.
	interface Views {
		[V.GENERAL_SKILL_INFO_VIEW]: GeneralSkillInfoPopView;
	}
}
