/*
 * Lists horse attribute totals in three headed sections, with an empty popup for when there is no
 * horse.
 */
import { Layout } from "#engine/Layout";
import { EmptyPopup } from "#look/empty";
import { Popup, SectionTitle } from "#look/windows";
import { StableAttrInfoUI } from "#modules/stable/StableAttrInfoUI";
import { Lines } from "./parts";

const WIDTH = 564;

/**
 * Returns heading and lines as siblings, so the outer column spaces them by its own gap of 8.
 */
const section = (name: string, title: string, count: number) => [
	<SectionTitle title={title} size={[WIDTH, 34]} />,
	<Lines name={name} count={count} columns={2} width={WIDTH} />,
];

export default (
	<StableAttrInfoUI name="StableAttrInfoUI">
		<Popup title="#5997#">
			<Layout name="totals" direction="column" align="left" hug="both" gap={8}>
				{section("steps", "#5998#", 8)}
				{section("stars", "星级属性", 6)}
				{section("rates", "攻防加成", 10)}
			</Layout>
		</Popup>
		<EmptyPopup text="尚未拥有战马" lead="去养马" />
	</StableAttrInfoUI>
);
