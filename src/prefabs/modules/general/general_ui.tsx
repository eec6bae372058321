/*
 * Builds a full screen window with a list of generals on the left and a details panel on the
 * right. The details hold a portrait, eight titled values, two soldier cards and three buttons,
 * and start hidden while the list shows from the start. The list gets one avatar as its row
 * template, whereas the soldier cards are made by a function because they differ in x.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { GiltTag } from "#look/marks";
import { LEFT } from "#look/places";
import { ValueText } from "#look/texts";
import { Panel, ScreenWindow } from "#look/windows";
import { ArmCurrentLogic } from "#modules/general/legacy/ArmCurrentLogic";
import { GeneralLogic } from "#modules/general/legacy/GeneralLogic";
import { GeneralView } from "#modules/general/legacy/GeneralView";
import { SoldierCard } from "#modules/general/soldiers/SoldierCard";
import { AttrRow } from "./com/attrRows";
import { SoldierPicture } from "./com/soldiers";

/**
 * Width of the right column of the details, centred at 241. It starts 18 after the portrait, at
 * -27 against -45.
 */
const WIDTH = 536;
/**
 * One value row per number, in this order. Eight rows of 46 and seven gaps of 4 make 396, the
 * height of the layout, so another entry needs a taller one.
 */
const TITLES = [186, 187, 188, 189, 190, 191, 192, 193];

const avatar = (
	<GeneralLogic size={[226, 84]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[70, 70]} x={-71}>
			<ValueText name="name" x={48} anchor={LEFT} room={128} />
		</GeneralHead>
	</GeneralLogic>
);

/**
 * At -136 and 136 the two cards of 264 meet with a gap of 8 and together span the 536 of the
 * column. The name starts at the card's centre, just right of the picture, which ends at -12.
 */
const soldier = (x: number) => (
	<SoldierCard size={[264, 132]} x={x} with={[<Frame frame="well" />]}>
		<SoldierPicture side={108} x={-66} />
		<ValueText name="nameLb" y={18} anchor={LEFT} room={124} />
		<GiltTag name="fights" text="出战" x={31} y={-20} />
	</SoldierCard>
);

export default (
	<GeneralView name="general_ui">
		<ScreenWindow title="#186#">
			<Panel name="generals" size={[250, 650]} x={-530}>
				<PickList name="list" size={[248, 630]} gap={6} row={avatar}>
					<ScrollBar />
				</PickList>
			</Panel>
			<Panel name="details" size={[1050, 650]} x={130} active={false}>
				<GeneralPortrait name="portrait" size={[464, 618]} x={-277} />
				<Layout
					name="rows"
					size={[WIDTH, 396]}
					x={241}
					y={111}
					direction="column"
					gap={4}
				>
					{TITLES.map((title) => (
						<AttrRow title={`#${title}#`} size={[WIDTH, 46]} />
					))}
				</Layout>
				<ArmCurrentLogic name="soldiers" x={241} y={-162}>
					{soldier(-136)}
					{soldier(136)}
				</ArmCurrentLogic>
				<Layout
					name="buttons"
					size={[WIDTH, 56]}
					x={241}
					y={-275}
					gap={20}
					align="center"
				>
					<PatinaButton name="btnSkill" text="#1410#" size={[160, 56]} />
					<PatinaButton name="btnSworn" text="#6275#" size={[160, 56]} />
					<PatinaButton name="btnInsight" text="顿悟" size={[160, 56]} />
				</Layout>
			</Panel>
		</ScreenWindow>
	</GeneralView>
);
