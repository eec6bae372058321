import type { RaidFoe } from "#cache/CrossBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { placePicture } from "#modules/campaign/pictures";
import { isBeaten, RAID_ATTACKS } from "#rules/raidRules";
import { MathUtil } from "#utils/MathUtil";
import { mapPlace } from "#utils/mapPlace";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";
import { groundOf } from "./raidLook";

/** What lies over the map: the title above, the generals below. */
const [TITLE_HEIGHT, GENERALS_HEIGHT] = [70, 150];
/** From a foe's middle to the top of his flag. */
const FLAG_TOP = 92;

/** The map of the raid with its foes; the map itself is the child "ground". */
export class FightLayerItem extends Component {
	/** Prefab of a foe. */
	army: Element | null = null;

	private armies: ArmyItem[] = [];

	override onLoad(): void {
		this.node.part("ground", Sprite).path = groundOf();
		this.node.ensure(ScaleDrag).init();
		this.armies = app.role.crossBattle
			.foesOf()
			.flatMap((foe, index) => this.add(foe, index) ?? []);
		for (const event of [
			EventEnum.CROSSBATTLE_UPDATE_MEMBERLIST,
			EventEnum.CROSSBATTLE_ON_MARK,
			EventEnum.CROSSBATTLE_ON_BATTLE_RESULT,
		])
			listen(this, event, () => this.updateData());
		this.updateData();
		this.lookAtTarget();
	}

	updateData(): void {
		for (const army of this.armies) army.refresh();
	}

	/** Shows all foes between title and generals; where they don't fit, at least the target. */
	private lookAtTarget(): void {
		const target = this.armies[app.role.crossBattle.team?.mark ?? 0]?.node;
		if (!target) return;
		const drag = this.node.ensure(ScaleDrag);
		const scale = drag.map.scaleX;
		const heights = this.armies.map(({ node }) => node.y * scale);
		const middle = (Math.min(...heights) + Math.max(...heights)) / 2;
		const room = app.ui.realHeight - TITLE_HEIGHT - GENERALS_HEIGHT;
		const reach = Math.max(0, room / 2 - FLAG_TOP);
		const height = target.y * scale;
		drag.setMapPosi({
			x: -target.x * scale,
			y:
				(GENERALS_HEIGHT - TITLE_HEIGHT) / 2 -
				MathUtil.clamp(middle, height - reach, height + reach),
		});
	}

	private add(foe: RaidFoe, index: number): ArmyItem | undefined {
		if (!this.army) return undefined;
		const ground = this.node.need("ground");
		const { x, y } = mapPlace(ground, foe);
		const node = ground.addChild(instantiate(this.army));
		node.position.set(x + node.width / 2, y - node.height / 2);
		// What stands lower is nearer.
		node.zIndex = foe.y;
		const drag = this.node.ensure(ScaleDrag);
		const army = node.ensure(ArmyItem);
		army.init(foe, index);
		node.ensure(Button).onClick(() => {
			if (drag.isAtRest) army.mark();
		});
		return army;
	}
}

/** A foe on the map: beaten or not, and whether the team goes against him next. */
export class ArmyItem extends Component {
	private foe!: RaidFoe;
	private index = 0;

	init(foe: RaidFoe, index: number): void {
		const { node } = this;
		const isLast = index === app.role.crossBattle.foesOf().length - 1;
		this.foe = foe;
		this.index = index;
		node.part("icon", Sprite).path = placePicture(isLast ? "fortress" : "camp");
		node.part("head", PortraitCell).picture = picturePath(foe.headIcon);
		node.part("plate/plate/name", Label).text = foe.name;
	}

	refresh(): void {
		const { node, foe, index } = this;
		const { crossBattle } = app.role;
		const { mark = -1, progress = 0 } = crossBattle.team ?? {};
		const isWon = isBeaten(progress, index);
		const left = crossBattle.getNpcAttackNum(foe.ident, crossBattle.battleID);
		node.part("flag", Sprite).path =
			`ui/campaign/${isWon ? "flag_won" : "flag_foe"}`;
		node.part("plate/plate/level/text", Label).text = `${left}/${RAID_ATTACKS}`;
		node.need("arrow").active = mark === index;
	}

	/** The leader makes him the next target; a tap on the present one leads to the formation. */
	mark(): void {
		const { crossBattle } = app.role;
		if (crossBattle.team?.mark === this.index)
			events.emit(EventEnum.CROSSBATTLE_OPEN_FORMATION);
		else if (crossBattle.isTeamLeader()) crossBattle.msg.markReq(this.index);
		else warn("只有队长可以标记目标");
	}
}
