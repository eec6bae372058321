import { ConfirmRow } from "#core/look/ConfirmRow";
import { Frame } from "#core/look/Frame";
import { Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { RankHeading, RankRow } from "#look/ranks";
import { Popup } from "#look/windows";
import { CountryWarResultView } from "#modules/new_world/country_war/CountryWarResultView";
import { rows } from "../parts";

const table = { width: 660, columns: [120, 130] };

export default (
	<CountryWarResultView name="country_war_result_ui">
		<Popup title="国战战报" width={760} gap={8}>
			<Landscape name="own" path="images/MapBg/zc334" size={[660, 150]}>
				<Frame frame="card" size={[580, 56]} y={-30} />
				<Fact name="score" title="我的积分" width={220} x={-150} y={-30} />
				<Fact name="rank" title="我的排名" width={220} x={150} y={-30} />
			</Landscape>
			<RankHeading {...table} titles={["名次", "国家", "城池", "积分"]} />
			{rows({ row: <RankRow {...table} />, width: table.width, height: 72 })}
			<ConfirmRow name="buttons" single />
		</Popup>
	</CountryWarResultView>
);
