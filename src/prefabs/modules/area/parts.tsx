import { CountryFlag } from "#core/common/CountryFlag";
import { FadeUnderHud } from "#core/look/FadeUnderHud";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { PatinaButton, RoundButton } from "#look/buttons";
import { PartTitle, SceneName, ValueText } from "#look/texts";
import { AreaPager } from "#modules/area/AreaPager";

/** A label "name" on lacquer, behind a country's "flag" that is hidden at first. */
export const NamePlate = ({ children, ...props }: NodeProps) => (
	<Layout
		name="plate"
		hug="width"
		gap={6}
		padding={[8, 0, 10, 0]}
		size={[0, 30]}
		{...props}
		with={[<Frame frame="plate" />, <FadeUnderHud />]}
	>
		<CountryFlag name="flag" size={[24, 24]} active={false} />
		<SceneName name="name" fontSize={18} outline={0} room={200} />
		{children}
	</Layout>
);

/** The bar at the top of an area's maps, with the way to the other one. */
export const Pager = ({ way }: { way: string }) => (
	<AreaPager
		name="pager"
		size={[520, 56]}
		with={[<Align top={70} middleX={-96} />]}
	>
		<Frame frame="card" size={[190, 52]} x={-60} />
		<PartTitle name="area" room={100} x={-92} />
		<ValueText name="page_num" x={-6} />
		<RoundButton name="front_page" frame="round_back" x={-188} />
		<RoundButton name="next_page" frame="round_next" x={68} />
		<PatinaButton name={way} size={[120, 44]} x={172} />
	</AreaPager>
);
