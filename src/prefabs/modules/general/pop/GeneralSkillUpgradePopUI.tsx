/*
 * Lays out a popup that shows a skill, three attribute rows for its effects, a choice between two
 * ways to pay, and two buttons. The skill box, rows, choice and button bar share one content
 * width, so their edges line up. The choice is a toggle group whose two cards come from the same
 * builder and differ by index.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton } from "#look/buttons";
import { RowToggle } from "#look/fields";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralSkillUpgradePopView } from "#modules/general/skill/GeneralSkillUpgradePopView";
import { AttrRow } from "../com/attrRows";
import { SkillBox } from "../com/skillCard";

const WIDTH = 684;
const ROW = [WIDTH, 42] as const;
/**
 * Two cards and the gap of 12 between them fill the content width: 336 + 12 + 336 = 684. Change
 * one of these numbers and the others must follow.
 */
const OPTION = [336, 96] as const;

/**
 * The index serves as node name and as switch: card 0 starts chosen and has a Button on its price
 * text, while card 1 starts unchosen with a plain price. Card 0 is given no name text here, so its
 * label stays blank until something fills it.
 */
const option = (index: number, name = "") => (
	<RowToggle name={String(index)} size={OPTION} radio={-140} isOn={!index}>
		<ItemCell name="cell" size={[76, 76]} x={-76} />
		<ValueText
			name="name"
			text={name}
			x={-26}
			y={18}
			anchor={LEFT}
			room={184}
		/>
		<RichText
			name="price"
			x={-26}
			y={-18}
			anchor={LEFT}
			fontSize={22}
			with={index ? [] : [<Button />]}
		/>
	</RowToggle>
);

export default (
	<GeneralSkillUpgradePopView name="GeneralSkillUpgradePopUI">
		<Popup width={WIDTH + 76} gap={12}>
			<SkillBox width={WIDTH} />
			<Layout name="effects" direction="column" hug="both" gap={4}>
				<AttrRow name="now" size={ROW} />
				<AttrRow name="step" title="#5550#" size={ROW} />
				<AttrRow name="tenth" title="#5551#" size={ROW} />
			</Layout>
			<ToggleGroup
				name="cards"
				size={[WIDTH, OPTION[1]]}
				with={[<Layout gap={12} />]}
			>
				{option(0)}
				{option(1, "#5549#")}
			</ToggleGroup>
			<Layout name="buttons" size={[WIDTH, 60]} gap={80} align="center">
				<PatinaButton name="btnShow" text="#1408#" />
				<GiltButton
					name="btnUpgrade"
					text="#5539#"
					with={[<ConfirmSide beside="btnShow" />]}
				/>
			</Layout>
		</Popup>
	</GeneralSkillUpgradePopView>
);
