/*
 * Lays out the settings for a series of explorations: what to buy at the left, the choice about
 * silk at the right, and the count and price below. Both sets of options are built from enums, and
 * the nodes are named after the enum values, so changing a value renames its node.
 */
import { RunPrice } from "#core/common/RunPrice";
import { BuyStrategy, SilkStrategy } from "#core/enum/AncientCityEnum";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column } from "#look/facts";
import { CheckBox, NumberField, RadioButton } from "#look/fields";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { AncientCityOneKeyView } from "#modules/ancient_city/AncientCityOneKeyView";

/**
 * Object.values must yield just the options: a numeric TypeScript enum would also give its member
 * names and so add boxes. Six boxes fit the left panel, as 6 * 55 + 5 * 4 = 350 leaves 10 above
 * and below; the right column has room for four. The check boxes are independent, while the
 * ToggleGroup on the right column ties its radio buttons into one choice.
 */
export default (
	<AncientCityOneKeyView name="one_key_view">
		<PopupWindow size={[880, 640]}>
			<Panel size={[396, 370]} x={-204} y={51} />
			<Column name="options" gap={4} x={-204} y={226}>
				{Object.values(BuyStrategy).map((option) => (
					<CheckBox name={`option${option}`} size={[350, 55]} />
				))}
			</Column>
			<Panel size={[396, 370]} x={204} y={51} />
			<Landscape
				path="images/MapBg/zc331"
				size={[380, 96]}
				lift={0.68}
				x={204}
				y={180}
			>
				<Sprite
					path="images/AncientCity/treasure_at_dusk"
					scale={0.32}
					y={-10}
				/>
			</Landscape>
			<BodyText text="#4759#" anchor={LEFT} x={28} y={108} />
			<Column name="silk" gap={2} x={204} y={88} with={[<ToggleGroup />]}>
				{Object.values(SilkStrategy).map((silk) => (
					<RadioButton name={`silk${silk}`} size={[350, 52]} />
				))}
			</Column>
			<BodyText text="#4754#" anchor={LEFT} x={-384} y={-174} />
			<NumberField name="count" size={[240, 46]} x={-140} y={-174} />
			<PatinaButton
				name="btn_max"
				text="#5800#"
				size={[100, 40]}
				x={60}
				y={-174}
			/>
			<NoteText name="left" fontSize={20} anchor={RIGHT} x={384} y={-174} />
			<RunPrice name="price" anchor={LEFT} x={-384} y={-256} />
			<GiltButton name="btn_explore" text="#4764#" y={-256} />
		</PopupWindow>
	</AncientCityOneKeyView>
);
