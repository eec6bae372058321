/*
 * Draws one foe on a campaign's map from his data, the kind of the campaign and his state. `show`
 * can run again on the same node, so it switches the flag, the portrait and the glow on or off
 * each time; for a hidden foe it stops early and leaves the rest as it was. `placeOf` and `flagOf`
 * choose the pictures, and `effect` handles the animated marks. The arrow is set apart from this,
 * and `show` does not touch it.
 */
import { MavoPath } from "#config/MavoPath";
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum as Npc,
} from "#core/enum/CampaignEnum";
import { ImageSetNameEnum } from "#core/enum/GameEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { isTeamFoe } from "#rules/campaignRules";
import type { MapObject } from "#static_data/InstanceMap";
import { faceOf, traitsOf } from "./foes";
import { mapNameOf, placePicture } from "./pictures";

/** The place where a foe of each kind waits, and the quality of his portrait's rim. */
const LOOKS: Readonly<Record<number, readonly [place: string, rim: number]>> = {
	[Npc.NORMAL]: ["camp", 1],
	[Npc.ELITE]: ["pass", 6],
	[Npc.GENERAL]: ["fortress", 7],
	[Npc.CROPS]: ["city", 5],
	[Npc.TEAM]: ["city", 5],
};
/** Places by the `iconId` of an activity's foe, and by the `dieIconId` of an elite one. */
const ACTIVITY_PLACES: Readonly<Record<number, string>> = {
	7031: "cave",
	7032: "treasure",
	7034: "pass",
	7035: "camp",
};
const ELITE_PLACES: Readonly<Record<number, string>> = {
	9001: "cave",
	9002: "treasure",
};
const FAINT = 200;
const FRONT_SCALE = 0.9;

/** A foe on the map, a front of the eight troops, or the entrance of a side campaign. */
export class TroopView extends Component {
	state: CampaignNpcStateEnum = CampaignNpcStateEnum.FUTURE_PLAY;

	get hasArrow(): boolean {
		return this.node.need("arrow").active;
	}

	set hasArrow(hasArrow: boolean) {
		this.effect("arrow", "copy_arrow", hasArrow);
	}

	show(npc: MapObject, kind: number, state: CampaignNpcStateEnum): void {
		const { node } = this;
		this.state = state;
		node.active = state !== CampaignNpcStateEnum.HIDE;
		if (!node.active) return;
		const isFront = kind === CampaignTypeEnum.SHI_BING;
		const isEntrance = npc.type === Npc.HIDE;
		const isBeaten = state === CampaignNpcStateEnum.PASS;
		// A foe whose turn has not come is grey and faint and shows no face; team foes are exempt
		// and keep their full look.
		const isVeiled =
			state === CampaignNpcStateEnum.FUTURE_PLAY && !isTeamFoe(npc.type);
		// A front is drawn at 0.9, so its plate gets 1 / 0.9, about 1.11, and ends up at full
		// size. This scale has to be set before `scaleX` is read below.
		node.scale.set(isFront ? FRONT_SCALE : 1);
		// Names stay as large as elsewhere.
		node.need("plate").scale.set(1 / node.scaleX);
		const icon = node.part("icon", Sprite);
		icon.path = placePicture(placeOf(npc, kind));
		// Beaten fronts and beaten elite foes turn grey as well, but keep full opacity, which sets
		// them apart from veiled ones.
		icon.grey =
			isVeiled || (isBeaten && (isFront || kind === CampaignTypeEnum.ELITE));
		icon.node.opacity = isVeiled ? FAINT : 255;
		node.part("plate/plate/name", Label).text = npc.name;
		node.part("plate/plate/level/text", Label).text = npc.level;
		node.part("flag", Sprite).path = flagOf(npc, isBeaten);
		const hasFace = !isEntrance && !isVeiled && !isBeaten;
		showNodes(node, {
			// It tells beaten fronts from those that are not open yet.
			flag:
				!isEntrance && (isFront ? isBeaten : kind !== CampaignTypeEnum.ELITE),
			head: hasFace,
		});
		if (hasFace) this.showFace(npc, kind);
		this.effect(
			"glow",
			"QT263",
			isFront && state === CampaignNpcStateEnum.PLAYING,
		);
	}

	private showFace(npc: MapObject, kind: number): void {
		const head = this.node.part("head", PortraitCell);
		head.picture = faceOf(npc, kind);
		head.quality = LOOKS[npc.type]?.[1] ?? 1;
		const troop = app.role.campaign.map.getTroopOf(npc);
		const { hasMasterSkill, isFast } = traitsOf(npc, troop);
		this.effect("head/master_mark", "QT190_1", hasMasterSkill);
		this.effect("head/fast_mark", "QT190_2", isFast);
	}

	private effect(path: string, name: string, isShown: boolean): void {
		const effect = this.node.part(path, EffectNode);
		effect.node.active = isShown;
		// The path is set only when the effect is first shown, and `||=` keeps it from then on. A
		// different name passed later for the same node would have no effect.
		if (isShown) effect.path ||= MavoPath.EFFECT_UI + name;
	}
}

/**
 * The kind of the campaign is tested before the foe's type, so `LOOKS` counts only for the
 * remaining kinds. In an activity an `iconId` of 7031 gives "cave" and an unlisted one "fortress";
 * an elite foe without a `dieIconId` gets "camp".
 */
function placeOf(npc: MapObject, kind: number): string {
	if (kind === CampaignTypeEnum.SHI_BING) return "camp";
	if (kind === CampaignTypeEnum.ELITE)
		return ELITE_PLACES[npc.dieIconId ?? 0] ?? "camp";
	if (
		kind === CampaignTypeEnum.ACTIVITY ||
		kind === CampaignTypeEnum.SKILL_ACTIVITY
	)
		return ACTIVITY_PLACES[npc.iconId ?? 0] ?? "fortress";
	if (npc.type !== Npc.HIDE) return LOOKS[npc.type]?.[0] ?? "camp";
	const file = npc.iconId
		? app.staticData.imgConfig.getIconRealName(
				npc.iconId,
				ImageSetNameEnum.CAMPAIGN,
			)
		: npc.icon;
	// Keeps what stands before the first underscore and adds `_2`: a map name "north_1" becomes
	// "north_2", and "north" does too.
	return `${mapNameOf(file).split("_")[0]}_2`;
}

function flagOf({ type }: MapObject, isBeaten: boolean): string {
	// The foe's type matters only once he is beaten; until then all share one flag.
	if (!isBeaten) return "ui/campaign/flag_foe";
	return type === Npc.ELITE ? "ui/campaign/flag_elite" : "ui/campaign/flag_won";
}
