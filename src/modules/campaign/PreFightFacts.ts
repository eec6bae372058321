/*
 * Fills the part of the pre-fight view that describes a foe: portrait, traits, buffs, drops,
 * merit, count and souls. `show` writes everything at once, with the count still blank, and
 * `showCount` can be called again when the foe's record is at hand. Merit and the double-reward
 * icon follow changes of level and activity by themselves. The labelled rows go through `write`,
 * which fills a title and a value.
 */
import { isMainLine } from "#cache/Campaign";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsRow } from "#core/common/GoodsRow";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { followLevels, listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Group } from "#engine/Group";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { meritOf } from "#rules/campaignRules";
import type { MapObject, Troop } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { toast } from "#utils/ui";
import { dropsOf } from "./foeDrops";
import {
	buffPicture,
	buffsOf,
	type CampaignRecord,
	faceOf,
	type NpcInfo,
	soulsOf,
	traitsOf,
} from "./foes";

/** What the pre-fight view says of a foe: who he is, what he brings and what a win yields. */
export class PreFightFacts extends Component {
	buffIcon: Element | null = null;

	show(campaign: CampaignRecord, npc: MapObject, troop: Troop): void {
		const { node } = this;
		const generalIconFile = faceOf(npc, campaign.type);
		const head = partOf(node, "head", GeneralPortrait);
		head.show({ generalIconFile });
		head.node.part("level/plate/name", Label).text = lang(
			"general.handbook.text8",
			npc.level,
		);
		partOf(node, "desc", Label).text = npc.Talk[0]?.content ?? "";
		this.showTraits(campaign, npc, troop);
		this.showDrops(npc);
		// Merit depends on the role's level as well as on the foe, so it is worked out again when
		// a level changes.
		followLevels(this, () =>
			this.write("merit", lang("lk.army0"), meritOf(npc, app.role.level)),
		);
		// Without a record, a limited foe gets an empty value here instead of a wrong number.
		this.showCount(npc);
		const souls = soulsOf(troop);
		showNodes(node, { attr_2: souls.length > 0 });
		// The index picks the row: the first soul goes to `soul_0`, the second to `soul_1`, so the
		// layout needs a row for each soul that `soulsOf` can return.
		for (const [index, [name, effect, value]] of souls.entries()) {
			this.write(`soul_${index}`, name, value);
			node.part(`bg/body/attr_2/soul_${index}/effect`, Label).text = effect;
		}
	}

	/**
	 * With a limit of 5, a count of 2 shows "2/5", while a negative count or no record shows
	 * nothing. A limit of 0 means there is none, and the record does not matter.
	 */
	showCount({ qtyLimit }: MapObject, info?: NpcInfo): void {
		const isKnown = info !== undefined && info.counts >= 0;
		const left = isKnown ? `${info.counts}/${qtyLimit}` : "";
		this.write("count", lang("lk.army1"), qtyLimit > 0 ? left : "不限");
	}

	private showTraits(campaign: CampaignRecord, npc: MapObject, troop: Troop) {
		const { hasMasterSkill, isFast } = traitsOf(npc, troop);
		showNodes(this.node, { master_icon: hasMasterSkill, fast_icon: isFast });
		// Named so that it can run now and again when the activities change; the icon needs both a
		// hard campaign and the running activity.
		const showDoubled = () =>
			showNodes(this.node, {
				double_icon:
					campaign.type === CampaignTypeEnum.HARD &&
					app.role.activity.isRunning(ACTIVITY_TYPE.HARD_DOUBLE),
			});
		listen(this, EventEnum.ACTIVITY_DAY, showDoubled);
		showDoubled();
		onTaps(this.node, {
			master_icon: () => explainSkill(troop.masterSkill),
			fast_icon: () => toast(lang("bug.other60")),
		});
		// Buff icons belong to main-line campaigns only, and without their prefab none can be
		// made.
		if (!isMainLine(campaign.type) || !this.buffIcon) return;
		const icons = partOf(this.node, "traits", Layout).node;
		for (const { row, tooltip } of buffsOf(campaign)) {
			const icon = icons.addChild(instantiate(this.buffIcon));
			icon.ensure(Sprite).path = buffPicture(row);
			icon.ensure(Button).onClick(() => toast(tooltip));
		}
	}

	private showDrops(npc: MapObject): void {
		const { types } = app.staticData;
		const drops = dropsOf(npc);
		showNodes(this.node, { drops: drops.length > 0 });
		partOf(this.node, "drop_cells", GoodsRow).show(
			drops.map(({ goods }) => goods),
		);
		partOf(this.node, "drop_names", RichText).text = drops
			.map(({ goods, quality }) =>
				StringUtil.rich(goods.name, types.getQualityColorLightHex(quality)),
			)
			.join(",");
		const values = drops.map(({ value }) => value);
		// One line has to stand for all drops. A text among the values wins, the last one if there
		// are several: 3, "10%", 5 shows "10%". With numbers only, the last is shown under the
		// other title, and without drops the value is empty.
		const chance = values.findLast((value) => typeof value === "string");
		if (chance) this.write("drop_value", lang("lk.army3"), chance);
		else this.write("drop_value", lang("lk.army4"), values.at(-1) ?? "");
		partOf(this.node, "drop_title", Label).text = lang("lk.army2");
	}

	private write(name: string, key: string, value: string | number): void {
		const row = partOf(this.node, name, Group).node;
		row.part("title", Label).text = key;
		row.part("value", Label).text = value;
	}
}

function explainSkill(id: number): void {
	const { skill } = app.staticData;
	// A skill without a name gives no toast; the description is that of level 1.
	const name = skill.getSkillNameById(id);
	if (name)
		toast(`${lang("bug.other61")}${name}:${skill.getSkillDescById(id, 1)}`);
}
