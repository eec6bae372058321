/*
 * Fills a side panel with an enemy troop's fast attack, master skill, buffs and souls, and slides
 * it in and out. Each helper writes its part and returns whether there was anything to write;
 * `show` uses these answers to hide empty sections, and the panel itself when all are empty. The
 * sliding is separate and depends only on `isOpen`.
 */
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import type { Troop } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { toast } from "#utils/ui";
import { buffPicture, buffsOf, type CampaignRecord, soulsOf } from "./foes";

export const BUFF_CELLS = 4;
const SLIDE = 0.4;
const NAME = "#FEFFAA";
const VALUE = "#71FE6A";

/** What is special about an enemy troop, on a panel that slides in from the right edge. */
export class FormationEnemyInfo extends Component {
	private isOpen = false;

	override start(): void {
		onTaps(this.node, { arrow_btn: () => this.toggle() });
		// `isOpen` starts as false, so this first toggle slides the panel in.
		this.toggle();
	}

	/** A panel with nothing to show hides. */
	show(campaign: CampaignRecord, troop: Troop): void {
		const souls = soulTexts(troop);
		// The keys are node names, the values tell whether each is visible.
		const sections = {
			fast_skill_info: this.write(
				"fast_text",
				troop.fastAttack > 0 ? lang("bug.other62") : "",
			),
			enemy_skill_info: this.write("skill_text", skillText(troop.masterSkill)),
			buff_info: this.showBuffs(campaign),
			attr_info: this.write("attr_text", souls.slice(0, 2).join("\n")),
		};
		// The first two souls stand in `attr_text`, the rest here: of three souls, the third. Its
		// result is not needed, since this text is empty whenever `attr_text` is.
		this.write("more_attr_text", souls.slice(2).join("\n"));
		showNodes(this.node, sections);
		this.node.active = Object.values(sections).includes(true);
	}

	private write(name: string, text: string): boolean {
		partOf(this.node, name, RichText).text = text;
		return text !== "";
	}

	private showBuffs(campaign: CampaignRecord): boolean {
		// The limit applies before buffs without an icon are dropped, so fewer than four may
		// remain. Those left fill the cells from the first on, without gaps.
		const buffs = buffsOf(campaign, BUFF_CELLS).filter(
			({ row }) => row.buffIcon,
		);
		for (let index = 0; index < BUFF_CELLS; index++) {
			const cell = partOf(this.node, `cell_${index}`, Sprite);
			const row = buffs[index]?.row;
			// All cells are visited, so those left over from an enemy with more buffs are hidden.
			cell.node.active = row !== undefined;
			if (!row) continue;
			cell.path = buffPicture(row);
			cell.node.ensure(Button).onClick(() => toast(row.tooltip));
		}
		partOf(this.node, "buff_text", Label).text = buffs
			.map(({ row }) => row.tooltip)
			.join("、");
		return buffs.length > 0;
	}

	private toggle(): void {
		this.isOpen = !this.isOpen;
		const drawer = this.node.need("drawer");
		// With sections 300 wide, the open drawer rests at x = -300 and the closed one at 0; the
		// arrow is mirrored to match.
		const x = this.isOpen ? -drawer.need("sections").width : 0;
		drawer.need("arrow_btn").scale.set(this.isOpen ? 1 : -1, 1);
		stopTweens(drawer);
		tween(drawer).to(SLIDE, { x }, ease.cubicOut).start();
	}
}

function skillText(id: number): string {
	const { skill } = app.staticData;
	const row = id > 0 ? skill.findItem(id) : undefined;
	if (!row) return "";
	const name = StringUtil.rich(`${row.name}:`, NAME);
	return lang("bug.other61") + name + skill.getSkillDescById(id, 1);
}

const soulTexts = (troop: Troop) =>
	soulsOf(troop).map(
		([name, effect, value]) =>
			StringUtil.rich(`${name}：`, NAME) +
			effect +
			StringUtil.rich(value, VALUE),
	);
