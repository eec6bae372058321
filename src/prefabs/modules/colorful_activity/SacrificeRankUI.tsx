/*
 * Shows the three leading countries above the ranking of players, with a separate popup for when
 * nobody has sacrificed yet.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { RankMark } from "#core/look/RankMark";
import { Layout } from "#engine/Layout";
import { EmptyPopup } from "#look/empty";
import { RIGHT } from "#look/places";
import { ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { SacrificeRankUI } from "#modules/sacrifice/SacrificeRankUI";
import { ranking } from "./pointsParts";

/**
 * Three wells of 252 and two gaps of 8 fill the 772. The wells have no names, so flags and totals
 * go by their order.
 */
export default (
	<SacrificeRankUI name="SacrificeRankUI">
		<Popup title="祭天排行" width={860} gap={8}>
			<Layout name="countries" size={[772, 64]} gap={8}>
				{[1, 2, 3].map((rank) => (
					<Well size={[252, 64]}>
						<RankMark rank={rank} x={-90} />
						<CountryFlag name="flag" x={-32} />
						<ValueText name="total" fontSize={26} x={110} anchor={RIGHT} />
					</Well>
				))}
			</Layout>
			{ranking("祭天值", 308)}
		</Popup>
		<EmptyPopup text="还没有人祭天" lead="去祭天" />
	</SacrificeRankUI>
);
