/*
 * Builds the harbour page: a painted harbour with a boat in port, a second and smaller boat for
 * the time at sea, the role's card, and the cargo panel with two ways to set out. Both boats are
 * made from the same Sails and hull. The group for the journey starts hidden, so the page opens
 * with the boat in port until SeaTradeView changes it.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { Clip } from "#engine/Clip";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Switch } from "#look/fields";
import { Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, SceneText, ValueText } from "#look/texts";
import { Amount } from "#look/things";
import { Panel, TabBody } from "#look/windows";
import { PortBoat } from "#modules/sea_trade/PortBoat";
import { SeaTradeView } from "#modules/sea_trade/SeaTradeView";
import { DOWNWIND_PRICE } from "#rules/seaTradeRules";
import { Cargo } from "./cargo";

/**
 * Ends the values 16 short of the card's right edge, as the labels begin 16 from its left: half of
 * 304 is 152, less 136.
 */
const VALUE = { x: 136, anchor: RIGHT } as const;

/**
 * The state picks the effect's path, and two sails of different scale play the same one. Neither
 * loops, unlike the water.
 */
const Sails = ({ state }: { state: "open" | "close" }) => (
	<Group name="sails">
		<EffectNode
			path={`effect/ui/sea_trade/${state}`}
			scale={1.3}
			x={24}
			y={16}
		/>
		<EffectNode path={`effect/ui/sea_trade/${state}`} x={126} y={-8} />
	</Group>
);

/**
 * Used in both boats, after the sails, so it lies in front of them and a change here alters both.
 */
const hull = (
	<Sprite path="images/modules/estate/hull" size={[340, 110]} x={10} y={-84} />
);

/**
 * Clip cuts off the boat once it leaves the 1300 × 602 area. The card's labels stand at y -6, -40
 * and -74 from -6 - 34 * i, and item2 to item4 repeat these numbers by hand, so move both
 * together.
 */
export default (
	<SeaTradeView name="SeaTradeUI">
		<TabBody>
			<Painting
				path="images/modules/estate/harbour"
				size={[1310, 380]}
				y={111}
			/>
			<Clip name="sea" size={[1300, 602]}>
				<PortBoat name="boat" y={93}>
					<Sails state="close" />
					{hull}
					<EffectNode
						name="water"
						path="effect/ui/sea_trade/water"
						loop
						scale={1.8}
						y={-108}
						active={false}
					/>
				</PortBoat>
			</Clip>
			<Group name="going" y={60} active={false}>
				<Group scale={0.6} y={20}>
					<Sails state="open" />
					{hull}
					<EffectNode
						path="effect/ui/sea_trade/going"
						loop
						scale={1.8}
						y={-108}
					/>
				</Group>
				<SceneText text="商船航行中" font="title" fontSize={36} y={-96} />
			</Group>
			<Frame name="card" frame="card" size={[304, 204]} x={-485} y={181}>
				<Avatar name="head" size={[68, 68]} x={-102} y={54} />
				<CountryFlag name="flag" x={-42} y={54} />
				<NameLabel name="role" x={-20} y={54} anchor={LEFT} room={160} />
				{["#6992#", "保护时间：", "#6994#"].map((text, i) => (
					<NoteText
						text={text}
						fontSize={20}
						x={-136}
						y={-6 - 34 * i}
						anchor={LEFT}
					/>
				))}
				<Countdown name="item2" {...VALUE} y={-6} />
				<Countdown name="item3" {...VALUE} y={-40} />
				<ValueText name="item4" {...VALUE} y={-74} />
			</Frame>
			<Frame name="auto" frame="card" size={[220, 60]} x={527} y={253}>
				<BodyText text="#7008#" x={-94} anchor={LEFT} />
				<Switch name="switch" x={58} />
			</Frame>
			<Panel size={[1310, 212]} y={-195} />
			<Cargo x={-159} y={-195} />
			<Amount
				picture="images/common/icon/res_2"
				text={String(DOWNWIND_PRICE)}
				x={386}
				y={-146}
			/>
			<PatinaButton name="btn_gold_go" text="#6995#" x={534} y={-146} />
			<GiltButton name="btn_go" text="#6996#" x={534} y={-240} />
		</TabBody>
	</SeaTradeView>
);
