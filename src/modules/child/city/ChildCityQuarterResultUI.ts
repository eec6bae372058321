import type { ChildData, CityEvent } from "#cache/child/ChildData";
import { MavoPath } from "#config/MavoPath";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { onTaps, partOf, showNodes } from "#core/view/forms";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { events } from "#framework/events";

/** Something that has happened in a child's city. */
export class CityIncidentItem extends ListItem<CityEvent> {
	override setData({ id, value }: CityEvent): void {
		const { node } = this;
		const { requirementIncidentJson, requirementTypeJson } = app.staticData;
		const row = requirementIncidentJson.getItemById(id);
		if (!row) return;
		const { name, desc, type } = row;
		const isGain = desc.includes("value");
		node.part("icon", ItemCell).picture = `${MavoPath.CHILD_UI}affair_${type}`;
		node.part("name", Label).text = name;
		node.part("desc", Label).text = desc.replace("value", String(value));
		node.part("gain", Label).text = isGain
			? `${requirementTypeJson.getTypeName(type)}+${value}`
			: "达成";
	}
}

/** What the last quarter has brought; the clouds over the city part when it closes. */
export class ChildCityQuarterResultUI extends PopView {
	override init({ incidents }: ChildData): void {
		partOf(this.node, "list", ShortList)
			.of(CityIncidentItem)
			.setData(incidents);
		showNodes(this.node, { quiet: !incidents.length });
	}

	override onLoad(): void {
		onTaps(this.node, { btnGoOn: () => this.disposeSelf() });
		this.atEnd(() => events.emit(EventEnum.CHILD_DISAPPEAR_QUARTER));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_QUARTER_RESULT_VIEW]: ChildCityQuarterResultUI;
	}
}
