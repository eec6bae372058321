import { RankLine } from "#core/common/RankLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { countryName } from "#modules/new_world/places";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

/** How the war has ended for the countries, and for the role. */
export class CountryWarResultView extends PopView {
	override init({
		country_ary,
		cur_integral,
		rank,
	}: Pick<
		ReceivedRecord<typeof P.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO>,
		"country_ary" | "cur_integral" | "rank"
	>): void {
		const { node } = this;
		node
			.part("bg/body/list", ShortList)
			.of(RankLine)
			.setData(
				country_ary
					.toSorted((a, b) => b.score - a.score)
					.map(({ country_id: country, score, city_num }, i) => ({
						rank: i + 1,
						name: `${countryName(country)}国`,
						country,
						values: [city_num, score],
						isOwn: country === app.role.countryId,
					})),
			);
		node.part("bg/body/own/score/value", Label).text = cur_integral;
		node.part("bg/body/own/rank/value", Label).text = rank || "未上榜";
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW]: CountryWarResultView;
	}
}
