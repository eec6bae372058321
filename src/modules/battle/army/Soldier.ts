import { ActionEnum } from "#core/enum/ActionEnum";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { replaySettings } from "#modules/battle/replaySettings";

/** One figure of an army. Between its actions it stands idle. */
export class Soldier extends Component {
	/** Factor of its breathing, so that no two neighbours move in step. */
	pace = 1;
	private standing = true;

	private get frames(): EffectNode {
		return this.node.ensure(EffectNode);
	}

	get isStanding(): boolean {
		return this.standing;
	}

	/** Enemies wear other colours, where their pictures have any. */
	set isFoe(isFoe: boolean) {
		this.frames.variant = isFoe ? "_foe" : "";
	}

	/** Gives it other pictures and stands it up. */
	setFilePath(path: string): void {
		this.frames.path = path;
		this.rise();
	}

	/** `onEnd` is called once, unless another action takes over. Idling and walking have no end. */
	play(action: ActionEnum, onEnd?: () => void): void {
		const { frames } = this;
		const isIdle = action === ActionEnum.IDLE;
		frames.movement = action;
		frames.loop = isIdle || action === ActionEnum.WALK;
		frames.speed = isIdle ? this.pace / 2 : replaySettings.SOLDIER_SPEED;
		frames.onFinish(() => {
			if (action === ActionEnum.DEAD) this.node.active = false;
			else this.play(ActionEnum.IDLE);
			onEnd?.();
		});
		frames.play();
	}

	rise(): void {
		this.standing = true;
		this.play(ActionEnum.IDLE);
	}

	/** Sinks down, or is gone at once. */
	fall(isSeen: boolean): void {
		this.standing = false;
		if (isSeen) this.play(ActionEnum.DEAD);
		else this.node.active = false;
	}
}
