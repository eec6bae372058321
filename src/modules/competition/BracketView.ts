import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { SingleRequest } from "#core/view/SingleRequest";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { raiseBanner } from "#modules/contest/banner";
import { lang } from "#static_data/lang";

const FIRST_GROUP = 4;

/** A part of the bracket: one of four groups of eight, or the last four. Its cells are numbered like a tree of their own. */
export class BracketView extends Component {
	private get groups(): ToggleGroup | null {
		return this.node.getBelow(ToggleGroup);
	}

	override onLoad(): void {
		this.groups?.onChange(() => this.draw());
	}

	/** Draws a bracket that has been loaded, and turns to the role's own group. */
	refresh(): void {
		const { competition } = app.role;
		const { groups } = this;
		const own = Array.from({ length: 32 }, (_, i) =>
			competition.getPlayerInTree(32 + i),
		).findIndex((entry) => entry && competition.isSelf(entry));
		if (groups && own >= 0) groups.index = own >> 3;
		this.draw();
	}

	private draw(): void {
		const { groups } = this;
		const root = groups ? FIRST_GROUP + groups.index : 1;
		for (const [i, cell] of this.node.need("cells").nodes.entries()) {
			// The cells stand in the prefab from the leaves to the root.
			const number = this.node.need("cells").nodes.length - i;
			const width = 2 ** Math.floor(Math.log2(number));
			drawCell(cell, root * width + number - width);
		}
	}
}

function drawCell(cell: SceneNode, pos: number): void {
	const { competition } = app.role;
	const entry = competition.getPlayerInTree(pos);
	const line = cell.find("line");
	if (line)
		line.active =
			entry !== undefined && competition.getPlayerInTree(pos >> 1) === entry;
	const fight = cell.find("fight")?.get(PushButton);
	if (fight) drawMatch(fight, pos);
	const player = cell.find("player");
	if (!player) return;
	player.ensure(RowFrame).isChosen =
		entry !== undefined && competition.isSelf(entry);
	const flag = player.find("flag");
	if (flag) raiseBanner(flag, entry?.name);
	const vacant = fight
		? { text: "虚位以待", color: colors.quiet }
		: { text: "轮空", color: "#e73f5e" };
	player
		.part("label", Label)
		.setFields(entry ? { text: entry.name, color: "#ffffdd" } : vacant);
}

/** The button of the match that decides who reaches a position. */
function drawMatch(button: PushButton, pos: number): void {
	const { competition } = app.role;
	const [left, right] = [
		competition.getPlayerInTree(2 * pos),
		competition.getPlayerInTree(2 * pos + 1),
	];
	// One who was beaten here has no later match that the server could take for this one.
	const named =
		left && right ? (left.round > right.round ? left : right) : (left ?? right);
	const mayCheer = left && right && named && named.cheerNum >= 0;
	button.node.active = named !== undefined;
	button.setFields(
		mayCheer
			? { kind: "gilt", text: lang("competition.tip.18") }
			: { kind: "patina", text: "查看" },
	);
	button.onClick(() =>
		new SingleRequest(button).follow(
			() => named && competition.msg.changePairReq(named),
		),
	);
}
