import { AncientCity } from "#cache/AncientCity";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";

/** A window about something that an exploration has met. It closes when the exploration ends. */
export abstract class Encounter extends PopView {
	protected readonly state = AncientCity.instance;

	override onLoad(): void {
		for (const end of [EventEnum.ON_ANCIENT_RESET, EventEnum.ON_ANCIENT_ENTER])
			listen(this, end, () => this.disposeSelf());
	}

	protected onTap(path: string, job: () => void): void {
		this.node.need("bg").part(path, Button).onClick(job);
	}

	/** For a button that sends a step of the exploration. */
	protected onStep(path: string, step: () => void): void {
		this.onTap(path, () => this.state.msg.once(step));
	}

	/** However the window closes, the exploration goes on; nothing else leads a sweep on. */
	protected moveOnAfterwards(): void {
		const { state } = this;
		this.atEnd(() => {
			if (state.sceneData) state.msg.moveReq();
		});
	}
}
