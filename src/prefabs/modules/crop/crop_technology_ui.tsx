/*
 * Shows the guild's technologies as a list of cards with two donation buttons each, beside a
 * landscape and the sums donated today. The card comes from the guild's shared parts.
 */
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { CropTechnologyView } from "#modules/crop/CropTechnologyView";
import { TechCard } from "./parts";

/**
 * The card ends at x = 110 and the first button begins at 152, so the card can't grow much without
 * moving the buttons.
 */
const row = (
	<Group size={[940, 138]} with={[<RowFrame />]}>
		<TechCard x={-170} />
		<PatinaButton name="btnCoin" text="捐银币" size={[140, 56]} x={222} />
		<PatinaButton name="btnGold" text="捐元宝" size={[140, 56]} x={378} />
	</Group>
);

/**
 * The landscape, 430 high, a gap of 10 and the panel of 162 add up to 602, the height of the
 * list's panel. Changing one height means changing the other and both y values.
 */
export default (
	<CropTechnologyView name="crop_technology_ui">
		<TabBody>
			<Landscape
				path="images/MapBg/land121"
				size={[320, 430]}
				lean={0.15}
				x={-495}
				y={86}
			>
				<Sprite path="images/Place/great_manor" scale={0.8} y={-80} />
			</Landscape>
			<Panel name="today" size={[320, 162]} x={-495} y={-220}>
				<SectionTitle title="今日捐献" size={[280, 34]} y={48} />
				<Column name="facts" y={18}>
					<Fact name="coin" title="银币" width={280} />
					<Fact name="gold" title="元宝" width={280} />
				</Column>
			</Panel>
			<Panel name="panel" size={[980, 602]} x={165}>
				<RecyclingList name="list" size={[968, 578]} gap={8} row={row}>
					<ScrollBar />
				</RecyclingList>
			</Panel>
		</TabBody>
	</CropTechnologyView>
);
