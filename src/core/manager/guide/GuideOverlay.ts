import type { TOUCH_GUIDE_TYPE } from "#core/enum/GuideEnum";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import type { NewGuideRow } from "#static_data/Tables";

/** The adviser who speaks to the player. */
export abstract class TalkOverlay extends Component {
	abstract showTalk(
		text: string,
		position?: string,
		next?: (() => void) | null,
		target?: SceneNode | null,
	): void;
}

/** Points at what the player shall touch, and keeps touches from everything else. */
export abstract class TouchOverlay extends Component {
	abstract showTouchGuide(
		target: SceneNode,
		shape: TOUCH_GUIDE_TYPE,
		row: NewGuideRow,
	): void;
}
