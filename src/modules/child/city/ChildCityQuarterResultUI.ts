/*
 * Lists the events that a quarter has brought, each turned by `featOf` into the form that the rows
 * of achievements take. The incidents come in through `init`, and an empty list shows a note
 * instead.
 */
import type { CityEvent } from "#cache/child/ChildData";
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { events } from "#framework/events";
import {
	ChildAchievementListItem,
	type Feat,
} from "#modules/child/achievements/ChildAchievementListItem";

/** How an event of the city is shown. */
function featOf({ id, value }: CityEvent): Feat {
	const { requirementIncidentJson, requirementTypeJson } = app.staticData;
	const {
		name = "",
		desc = "",
		type = 0,
	} = requirementIncidentJson.getItemById(id) ?? {};
	// The word "value" in the description marks an event that raises something. With a value of 14
	// it is replaced by 14 and the gain reads as the type's name and +14; other events just count
	// as reached.
	const isGain = desc.includes("value");
	return {
		picture: `${MavoPath.CHILD_UI}affair_${type}`,
		name,
		desc: desc.replace("value", String(value)),
		gain: isGain ? `${requirementTypeJson.getTypeName(type)}+${value}` : "达成",
	};
}

/** What the last quarter has brought; the clouds over the city part when it closes. */
export class ChildCityQuarterResultUI extends PopView {
	override init(incidents: readonly CityEvent[]): void {
		partOf(this.node, "list", ShortList)
			.of(ChildAchievementListItem)
			.setData(incidents.map(featOf));
		showNodes(this.node, { empty: !incidents.length });
	}

	override onLoad(): void {
		onTaps(this.node, { btnGoOn: () => this.disposeSelf() });
		// Tied to the end of the view and not to the button, so that the clouds don't stay closed
		// when it goes another way.
		this.atEnd(() => events.emit(EventEnum.CHILD_DISAPPEAR_QUARTER));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_QUARTER_RESULT_VIEW]: ChildCityQuarterResultUI;
	}
}
