import { MavoPath } from "#config/MavoPath";
import { ActionEnum } from "#core/enum/ActionEnum";
import { colors } from "#core/look/colors";
import { showFaint } from "#core/look/faint";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { stopTweens, tween } from "#engine/Tween";
import { Soldier } from "#modules/battle/army/Soldier";

export interface Fighter {
	readonly name: string;
	readonly server_id: string;
}

export const FIGURE = `${MavoPath.IMAGES_UI}modules/knight_tower/ld_blue`;
const WALK_SECONDS = 2;

/** A member with his men. Its node's place in the prefab is its home. */
export class KnightTowerPlayer extends Component {
	fighter: Fighter | null = null;
	/** From the first step on a lane until the fight has been reported. */
	isOut = false;

	private home = { x: 0, y: 0 };

	/** He has men behind him, who do what he does. */
	private get squad(): readonly Soldier[] {
		return this.node.all(Soldier);
	}

	private play(action: ActionEnum): void {
		for (const soldier of this.squad) soldier.play(action);
	}

	shows({ name, server_id }: Fighter): boolean {
		return this.fighter?.name === name && this.fighter.server_id === server_id;
	}

	assign(fighter: Fighter, isOwn: boolean): void {
		const { node } = this;
		this.fighter = fighter;
		this.home = { x: node.x, y: node.y };
		node.active = true;
		node.part("name", Label).setFields({
			text: fighter.name,
			color: isOwn ? colors.gain : colors.onPainting,
		});
		for (const soldier of this.squad) soldier.setFilePath(FIGURE);
	}

	/** Whether his player is offline. */
	setAway(isAway: boolean): void {
		this.goHome();
		showFaint(this.node, isAway);
	}

	/** Walks a lane, and strikes at its end. */
	walk(start: SceneNode, end: SceneNode, onStrike: () => void): void {
		this.isOut = true;
		this.node.position.set(start.x, start.y);
		this.play(ActionEnum.WALK);
		tween(this.node)
			.to(WALK_SECONDS, { x: end.x, y: end.y })
			.call(() => {
				this.play(ActionEnum.ATTACK);
				onStrike();
			})
			.start();
	}

	goHome(): void {
		if (!this.fighter) return;
		stopTweens(this.node);
		this.isOut = false;
		this.node.position.set(this.home.x, this.home.y);
		for (const soldier of this.squad) soldier.rise();
	}

	/** He stands at home again afterwards. */
	fall(onEnd: () => void): void {
		const [first, ...men] = this.squad;
		for (const soldier of men) soldier.play(ActionEnum.DEAD);
		first?.play(ActionEnum.DEAD, () => {
			this.goHome();
			onEnd();
		});
	}
}
