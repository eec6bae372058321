import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { colors } from "./colors";
import { Frame } from "./Frame";
import type { FrameName } from "./frames";

const MEDALS: readonly FrameName[] = ["rank_1", "rank_2", "rank_3"];
const ROOM = 76;
/** The ribbons hang below the disc. */
const RAISED = 4;

/** A place in a ranking: a medal for the first three, a number for all others. */
export class RankMark extends Component {
	private medal!: Frame;
	private label!: Label;

	override onAdd(): void {
		this.medal = this.node.addChild(new SceneNode("medal")).add(Frame);
		this.medal.node.y = RAISED;
		this.label = this.node.addChild(new SceneNode("text")).add(Label);
		this.label.room = ROOM;
	}

	/** From 1; 0 is somebody who is not ranked. */
	set rank(rank: number) {
		const medal = MEDALS[rank - 1] ?? null;
		this.medal.frame = medal;
		this.medal.node.active = medal !== null;
		this.label.node.y = medal ? RAISED : 0;
		this.label.setFields(
			rank > 0
				? {
						text: rank,
						fontSize: 26,
						color: medal ? colors.onGilt : colors.body,
					}
				: { text: "未上榜", fontSize: 20, color: colors.quiet },
		);
	}
}
