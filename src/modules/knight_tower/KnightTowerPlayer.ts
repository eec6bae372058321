import { MavoPath } from "#config/MavoPath";
import { ActionEnum } from "#core/enum/ActionEnum";
import { colors } from "#core/look/colors";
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
const AWAY_OPACITY = 110;

/** A member's figure. Its node's place in the prefab is its home. */
export class KnightTowerPlayer extends Component {
	fighter: Fighter | null = null;
	/** From the first step on a lane until the fight has been reported. */
	isOut = false;

	private home = { x: 0, y: 0 };

	private get figure(): Soldier {
		return this.node.part("figure", Soldier);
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
		this.figure.setFilePath(FIGURE);
	}

	/** Whether his player is offline. */
	setAway(isAway: boolean): void {
		this.goHome();
		this.node.opacity = isAway ? AWAY_OPACITY : 255;
	}

	/** Walks a lane, and strikes at its end. */
	walk(start: SceneNode, end: SceneNode, onStrike: () => void): void {
		this.isOut = true;
		this.node.position.set(start.x, start.y);
		this.figure.play(ActionEnum.WALK);
		tween(this.node)
			.to(WALK_SECONDS, { x: end.x, y: end.y })
			.call(() => {
				this.figure.play(ActionEnum.ATTACK);
				onStrike();
			})
			.start();
	}

	goHome(): void {
		if (!this.fighter) return;
		stopTweens(this.node);
		this.isOut = false;
		this.node.position.set(this.home.x, this.home.y);
		this.figure.rise();
	}

	/** He stands at home again afterwards. */
	fall(onEnd: () => void): void {
		this.figure.play(ActionEnum.DEAD, () => {
			this.goHome();
			onEnd();
		});
	}
}
