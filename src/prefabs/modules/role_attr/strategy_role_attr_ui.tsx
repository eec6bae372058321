/*
 * Builds the strategy rows and a page around them. The function strategies takes the left side as
 * an argument, so the points page can place the same view beside its own controls, while the
 * default export is the page on its own. In each row the fight and cancel buttons share x 412, so
 * only one of them should be visible at a time.
 */
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import type { Children, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { CinnabarButton, PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { LEFT } from "#look/places";
import { ListText } from "#look/texts";
import { StrategyRoleAttrItem } from "#modules/role_attr/StrategyRoleAttrItem";
import { StrategyRoleAttrView } from "#modules/role_attr/StrategyRoleAttrView";
import { icon, Lord, Points, ROW, ROWS, WORDS_X } from "./parts";

/** The lord's level, the strategy he takes along, and free points if there is a row for them. */
export const LordFacts = (props: NodeProps & { rows: number }) => (
	<Facts cell={[264, 56]} color={colors.title} {...props} />
);

/** The strategies, beside whatever else the page shows. */
export const strategies = (beside?: Children) => (
	<StrategyRoleAttrView name="strategy_role_attr_ui">
		{beside}
		<Layout name="rows" direction="column" {...ROWS}>
			{[1, 2, 3, 4].map((id) => (
				<StrategyRoleAttrItem
					name={`strategy${id}`}
					size={ROW}
					with={[<Frame frame="row" />]}
				>
					<Frame name="border" frame="row_selected" size={ROW} />
					{icon}
					<ListText
						name="name"
						x={WORDS_X}
						anchor={LEFT}
						size={[510, 120]}
						overflow="clip"
						lineHeight={30}
					/>
					<Points x={236} />
					<PatinaButton name="btn_fight" text="出战" size={[140, 56]} x={412} />
					<CinnabarButton
						name="btn_cancel"
						text="取消"
						size={[140, 56]}
						x={412}
					/>
				</StrategyRoleAttrItem>
			))}
		</Layout>
	</StrategyRoleAttrView>
);

/**
 * Asks for three rows of facts because this page has no other place for the free points; the
 * points page shows them in a text of its own and asks for two.
 */
export default strategies(
	<Lord>
		<LordFacts rows={3} y={-190} />
	</Lord>,
);
