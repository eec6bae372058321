import { Frame } from "#core/look/Frame";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, PatinaButton } from "#look/buttons";
import { ListText } from "#look/texts";
import { StrategyRoleAttrItem } from "#modules/role_attr/StrategyRoleAttrItem";
import { StrategyRoleAttrView } from "#modules/role_attr/StrategyRoleAttrView";
import { Points } from "./parts";

const ROW = [1280, 124] as const;

export default (
	<StrategyRoleAttrView name="strategy_role_attr_ui">
		<Layout name="rows" direction="column" gap={10} size={[1280, 526]}>
			{[1, 2, 3, 4].map((id) => (
				<StrategyRoleAttrItem
					name={`strategy${id}`}
					size={ROW}
					with={[<Frame frame="row" />]}
				>
					<Frame name="border" frame="row_selected" size={ROW} />
					<Frame frame="well" size={[100, 100]} x={-570} />
					<Sprite name="icon" size={[84, 84]} x={-570} />
					<ListText
						name="name"
						x={-496}
						anchor={[0, 0.5]}
						size={[760, 100]}
						overflow="shrink"
						lineHeight={30}
					/>
					<Points x={350} />
					<PatinaButton name="btn_fight" text="出战" size={[140, 56]} x={546} />
					<CinnabarButton
						name="btn_cancel"
						text="取消"
						size={[140, 56]}
						x={546}
					/>
				</StrategyRoleAttrItem>
			))}
		</Layout>
	</StrategyRoleAttrView>
);
