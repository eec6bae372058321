/*
 * Lays out the report of a country war: a landscape, the player's own score and rank, then the
 * ranking table and a single confirm button.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { RankHeading, RankRow } from "#look/ranks";
import { Popup, Well } from "#look/windows";
import { CountryWarResultView } from "#modules/new_world/country_war/CountryWarResultView";
import { rows } from "../parts";

/**
 * Spread into both the heading and the rows so that their columns line up; the row list takes its
 * width from here too.
 */
const table = { width: 660, columns: [120, 130] };

export default (
	<CountryWarResultView name="country_war_result_ui">
		<Popup title="国战战报" width={760} gap={5}>
			<Landscape path="images/MapBg/zc334" size={[660, 134]} lift={0.7} />
			<Well name="own" size={[660, 48]}>
				<Fact name="score" title="我的积分" width={250} x={-160} />
				<Fact name="rank" title="我的排名" width={250} x={160} />
			</Well>
			<RankHeading {...table} titles={["名次", "国家", "城池", "积分"]} />
			{rows({ row: <RankRow {...table} />, width: table.width, height: 72 })}
			<ConfirmRow name="buttons" single />
		</Popup>
	</CountryWarResultView>
);
