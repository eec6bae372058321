/*
 * Lists the achievements that a term in the child's governed city can bring and marks the won
 * ones. The panel neither draws by itself nor listens for changes, so its owner has to call
 * `updateList` at first and again when the child's record has changed.
 */
import type { ChildData } from "#cache/child/ChildData";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { showFaint } from "#core/look/faint";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { partOf } from "#core/view/lookup";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { achievementOf } from "#modules/child/achievements/achievement";
import { achievementsOf, CITY_AFFAIRS } from "#rules/childCityRules";
import { openView, toast } from "#utils/ui";

interface Goal {
	readonly child: ChildData;
	readonly id: number;
}

/** An achievement of the city. A tap tells what it is for, or leads to the affair that it needs. */
export class ChildCityAchieveItem extends ListItem<Goal> {
	override setData({ child, id }: Goal): void {
		const { node } = this;
		const { picture, name, desc } = achievementOf(id);
		// Being in either collection is enough.
		const isWon = child.accomplishMap.has(id) || child.eventMap.has(id);
		const cell = node.part("icon", ItemCell);
		cell.setFields({ picture, quality: isWon ? 7 : 0 });
		showFaint(cell.node, !isWon);
		node.part("name", Label).setFields({
			text: name,
			color: isWon ? colors.title : colors.quiet,
		});
		// An id without an incident leaves `type` undefined; no affair matches then, and a tap
		// shows the description.
		const type = app.staticData.requirementIncidentJson.getItemById(id)?.type;
		const affair = CITY_AFFAIRS.find((one) => one === type);
		node.ensure(Button).onClick(() => {
			if (isWon || !affair) toast(desc);
			else openView(V.CHILD_CITY_AFFAIRS_VIEW, child, affair);
		});
	}
}

/** What a term in this city can win. */
export class ChildCityAchievePanel extends Component {
	/**
	 * Hands the child to the rows with each id, since a row needs it both to tell what is won and
	 * to open the affairs.
	 */
	updateList(child: ChildData): void {
		partOf(this.node, "list", ShortList)
			.of(ChildCityAchieveItem)
			.setData(
				achievementsOf(child.governedCityId).map((id) => ({ child, id })),
			);
	}
}
