/*
 * Draws the role's children as rows of a list. `drawChild` fills the picture and the name of any
 * node that has these parts; the rows add their own labels and taps to it, and the panel sets the
 * rows again when the cache or the server reports a change. Rows do not keep the choice
 * themselves: they read it from the role's cache while they are drawn, so a mark changes only with
 * the next drawing.
 */
import type { ChildData } from "#cache/child/ChildData";
import { selectChild } from "#cache/child/panels";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { PushButton } from "#core/look/PushButton";
import { RowFrame } from "#core/look/RowFrame";
import { partOf } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { qualityColor } from "#utils/qualityColor";
import { spend } from "#utils/spend";
import { openView } from "#utils/ui";

/**
 * A quality of 0 has no colour of its own and falls back to that of titles.
 */
export const nameColor = ({ quality }: ChildData): string =>
	quality ? qualityColor(quality) : colors.title;

/** The child as a `GeneralPortrait` shows it. */
export const faceOf = ({ headFile, quality }: ChildData) => ({
	generalIconFile: headFile,
	quality_type: quality,
});

/** Fills the portrait cell "icon" and the label "name" below the node. */
export function drawChild(node: SceneNode, child: ChildData): void {
	partOf(node, "icon", PortraitCell).setFields({
		picture: child.headFile,
		quality: child.quality,
	});
	partOf(node, "name", Label).setFields({
		text: child.name || "尚未取名",
		color: nameColor(child),
	});
}

/** A child in a list; a tap selects it. */
export class ChildHeadItem extends ListItem<ChildData> {
	override setData(child: ChildData): void {
		const { node } = this;
		drawChild(node, child);
		node.part("rankName", Label).text = child.relateName;
		// Compared by identity, so the list has to hold the cache's own objects; a copy with the
		// same position would not be marked.
		node.ensure(RowFrame).isChosen = child === app.role.child.curChildInfo;
		// Set at each drawing, because a reused row can be handed another child.
		node.ensure(Button).onClick(() => selectChild(child));
	}
}

/** The same with its skill, its occupation and the way to a new name. */
export class ChildListItem extends ChildHeadItem {
	override setData(child: ChildData): void {
		super.setData(child);
		const { node } = this;
		// Emptied for a child without an occupation, or a reused row would keep the text of the
		// child before.
		node.part("jobName", Label).text = child.occId
			? child.getProfessionName()
			: "";
		node.part("skillName", Label).text = child.skillName;
		const button = node.part("btnChangeName", PushButton);
		button.text = child.isNamed ? "改名" : "取名";
		button.onClick(() => askToRename(child));
	}
}

/**
 * A first name leads straight to the window. A new name goes through `spend` first, and the window
 * opens only when that calls `run`.
 */
function askToRename(child: ChildData): void {
	if (!child.isNamed) openView(V.CHILD_CHANGE_NAME_VIEW, child, false);
	else
		spend(() => ({
			price: CommonConfig.CHILD_CHANGE_NAME_COST,
			question: lang("wifeandson.child.changeName"),
			askFirst: true,
			refusal: lang("cities.battle.text120"),
			run: () => openView(V.CHILD_CHANGE_NAME_VIEW, child),
		}));
}

/** The role's children as a list that follows the cache. */
export class ChildListPanel extends Component {
	/** Whose row has been brought into sight. */
	private chosen = -1;

	override onLoad(): void {
		listen(this, EventEnum.CHILD_DATA_CHANGED, () => this.draw());
		listen(this, EventEnum.CHILD_SCHOOL_RENAME, () => this.draw());
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILDREN_INFO, () => this.draw());
		// Draws what the cache already holds, without waiting for a message.
		this.draw();
	}

	private draw(): void {
		const { child } = app.role;
		const { childDataArr: children, curChildInfo } = child;
		const list = this.node.part("list", RecyclingList).of(ChildHeadItem);
		list.setData(children);
		const chosen = children.findIndex(({ pos }) => pos === curChildInfo?.pos);
		// Scrolls only if the chosen row has moved: from 2 to 5 it brings row 5 into sight, while
		// a redraw after a renaming leaves the list where the player has put it.
		if (chosen !== this.chosen) list.scrollToShowItem(chosen);
		this.chosen = chosen;
		// Without children exactly one of the two notes is shown; with children both are hidden.
		const isExpecting = child.isWifePregnant();
		this.node.need("empty").active = !children.length && !isExpecting;
		this.node.need("expecting").active = !children.length && isExpecting;
	}
}
