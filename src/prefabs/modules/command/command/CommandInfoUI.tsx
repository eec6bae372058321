/*
 * Arranges one tab in three columns: a list of armies, the chosen army's picture with its training
 * strip, and its rates and skills. The rows come from armyRow and the skills from SkillRow, which
 * are shared with the popup for choosing an army. Positions count from the centre of the tab, so
 * each column's parts repeat or offset the x of its panel.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { GoodsLine } from "#core/common/GoodsLine";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { Layout } from "#engine/Layout";
import { CinnabarButton, GiltButton, HelpButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	BodyText,
	NoteText,
	PartTitle,
	PopupTitle,
	ValueText,
} from "#look/texts";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { Squad } from "#modules/battle/army/Squad";
import { CommandInfoUI } from "#modules/command/troops/CommandInfoUI";
import { RateGrid } from "../../general/com/soldiers";
import { armyRow, SkillRow } from "../parts";

/**
 * The columns span x -655 to -345, -335 to 125 and 135 to 655, with 10 between them; widening one
 * means shifting its neighbours. Rows of 286 leave 22 of the list's 308 free. The title's width is
 * 0 because hugging derives it from flag and name, which keeps the pair centred over the picture
 * at any name length.
 */
export default (
	<CommandInfoUI name="CommandInfoUI">
		<TabBody>
			<Panel size={[310, 602]} x={-500} />
			<PartTitle text="#80146#" x={-638} y={272} anchor={LEFT} />
			<NoteText text="精锐位" fontSize={20} x={-456} y={272} anchor={RIGHT} />
			<ValueText name="places" x={-448} y={272} anchor={LEFT} />
			<HelpButton name="btnPosHelp" x={-376} y={272} />
			<PickList
				name="list"
				size={[308, 504]}
				x={-500}
				y={-8}
				gap={4}
				row={armyRow(286)}
			>
				<ScrollBar />
			</PickList>
			<NoteText text="#11012#" x={-500} y={-280} />

			<Painting
				path="images/modules/estate/drill_ground"
				size={[460, 602]}
				x={-105}
			/>
			<Squad name="squad" scale={2.3} x={-110} y={-110} />
			<Layout
				name="title"
				hug="width"
				gap={10}
				padding={[24, 0, 24, 0]}
				size={[0, 64]}
				x={-105}
				y={250}
				with={[<Frame frame="card" />]}
			>
				<CountryFlag name="flag" size={[36, 36]} />
				<PopupTitle name="name" />
			</Layout>
			<HelpButton x={86} y={256} />
			<Frame name="training" frame="card" size={[420, 72]} x={-105} y={-248}>
				<BodyText name="title" x={-190} anchor={LEFT} />
				<Countdown name="time" fontSize={24} x={-110} anchor={LEFT} />
				<GiltButton name="btnSpeed" text="#6999#" size={[120, 48]} x={136} />
			</Frame>

			<Panel size={[520, 602]} x={395} />
			<SectionTitle title="攻防系数" size={[488, 34]} x={395} y={275} />
			<RateGrid name="rates" x={395} y={166} />
			<SectionTitle title="精锐技能" size={[488, 34]} x={395} y={48} />
			<SkillRow x={395} y={-54} />
			<Countdown name="resetTime" x={255} y={-196} />
			<CinnabarButton name="btnReset" text="#1231#" x={255} y={-252} />
			<GoodsLine name="cost" fontSize={20} x={635} y={-196} anchor={RIGHT} />
			<GiltButton name="btnUpgrade" x={535} y={-252} />
		</TabBody>
	</CommandInfoUI>
);
