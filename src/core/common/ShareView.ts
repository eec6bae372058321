import type { SHOW_TYPE } from "#core/enum/ChatEnum";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";

/** Shares a thing into the chat. */
export class ShareView extends Component {
	private id: number | bigint = 0;
	private type: SHOW_TYPE = 0;

	ininData(id: number | bigint, type: SHOW_TYPE): void {
		this.id = id;
		this.type = type;
	}

	showTalk(_anchor: SceneNode): void {}
}
