import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import type { ViewModule } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** Tells from which level of the main city on each feature can be used. */
export class OpenLevelView extends PopView {
	override onLoad(): void {
		const { types } = app.staticData;
		const features = Object.values(SUPREMACY_FUNTION_TYPE)
			.map((type) => types.getTypeInfoById(type, TypeXmlEnum.FUNCTION))
			.filter((row) => row !== undefined)
			.sort((a, b) => Number(a.level) - Number(b.level));
		const column = (from: number, to: number) =>
			features
				.slice(from, to)
				.map(
					({ name, level }) =>
						`<color=#ffffcc>${name}</color>　${lang("bug.other17", String(level))}`,
				)
				.join("\n");
		const half = Math.ceil(features.length / 2);
		this.node.part("bg/left", RichText).text = column(0, half);
		this.node.part("bg/right", RichText).text = column(half, features.length);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.OPEN_LEVEL_FUNC_VIEW]: OpenLevelView;
	}
}
