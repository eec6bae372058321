/*
 * Gathers the features that have a row in the types table, sorts them by level and shows each as a
 * `FeatureCard`. The array is built once on load; `followLevels` hands the same one to the list
 * again, and the cards compare it with the role's level themselves.
 */
import { isClosed } from "#core/config/closedScreens";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { PopView } from "#core/view/PopView";
import { followLevels } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import { FeatureCard } from "./FeatureCard";

const { REBUILD } = SUPREMACY_FUNTION_TYPE;
const { MODULE_EQUIP_REBUILD } = MOUDLE_TYPE;

/** Tells from which level of the main city on each feature can be used. */
export class OpenLevelView extends PopView {
	override onLoad(): void {
		const { types } = app.staticData;
		const features = Object.values(SUPREMACY_FUNTION_TYPE)
			.filter((type) => type !== REBUILD || !isClosed(MODULE_EQUIP_REBUILD))
			.flatMap((type) => {
				// A type without a row yields an empty array, which `flatMap` drops.
				const row = types.getTypeInfoById(type, TypeXmlEnum.FUNCTION);
				return row
					? { type, name: String(row.name), level: Number(row.level) }
					: [];
			})
			.sort((a, b) => a.level - b.level);
		const list = this.node.part("bg/body/list", DataScrollList).of(FeatureCard);
		followLevels(this, () => list.setData(features));
	}
}
