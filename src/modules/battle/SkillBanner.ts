/*
 * Announces a skill with a banner that slides in from the screen edge on the attacker's side,
 * stays for a moment and fades out. One node serves both sides, turned by the army's facing, and a
 * new skill takes over whatever the banner is still showing.
 */
import { BattleAtkTypeEnum } from "#core/enum/BattleEnum";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import type { SkillRow } from "#static_data/Tables";
import type { Army } from "./army/Army";
import { lookOf } from "./generals";
import { replaySettings } from "./replaySettings";

const SLIDE = 260;
const STAY = 1.1;

/** A stroke of ink that sweeps in from the attacker's side and names his skill. */
export class SkillBanner extends Component {
	show({ armyData, facing }: Army, skill: SkillRow): void {
		const { node } = this;
		const general = lookOf(armyData.unit);
		const isLords = skill.type === BattleAtkTypeEnum.PRE_WAR;
		node.part("bust", Sprite).replaceBy(general?.bust ?? "");
		node.part("general", Label).setFields({
			text: isLords ? "战前" : (general?.name ?? ""),
			color: general?.color ?? "#ffffff",
		});
		node.part("skill", Label).text = skill.name;
		// The stroke is mirrored for the right side, its texts are turned back.
		node.scaleX = facing;
		for (const text of [node.need("general"), node.need("skill")]) {
			// Mirrored twice, the text reads normally again; its anchor moves to the other end so
			// that it still runs inward from the edge.
			text.scaleX = facing;
			text.setAnchor(facing > 0 ? 0 : 1, 0.5);
		}
		// Half a screen from the middle: on a width of 1000, facing 1 gives -500 and a start at
		// -760.
		const edge = (-facing * app.ui.realWidth) / 2;
		stopTweens(node);
		node.active = true;
		node.opacity = 0;
		node.x = edge - facing * SLIDE;
		tween(node)
			.to(0.18, { x: edge, opacity: 255 }, ease.cubicOut)
			.delay(STAY * replaySettings.DELAY_SPEED)
			.to(0.22, { opacity: 0 })
			.call(() => this.hide())
			.start();
	}

	hide(): void {
		this.node.active = false;
	}
}
