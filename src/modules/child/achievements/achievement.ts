import { MavoPath } from "#config/MavoPath";
import { CHILD_ACHIEVE_ITEM_TYPE } from "#core/enum/ChildEnum";
import { app } from "#framework/app";

/** What is shown of an achievement: one of the cities, or one that a purple child has dug up. */
export function achievementOf(
	id: number,
	type: CHILD_ACHIEVE_ITEM_TYPE = CHILD_ACHIEVE_ITEM_TYPE.COMMON,
) {
	const isPurple = type === CHILD_ACHIEVE_ITEM_TYPE.PURPLE;
	const { purpleAchievement, requirementIncidentJson } = app.staticData;
	const table = isPurple ? purpleAchievement : requirementIncidentJson;
	const { name = "", desc = "" } = table.getItemById(id) ?? {};
	const folder = isPurple ? "purple/" : "";
	return { picture: `${MavoPath.CHILD_UI}${folder}CJ_${id}`, name, desc };
}
