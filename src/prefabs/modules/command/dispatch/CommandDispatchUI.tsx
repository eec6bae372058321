/*
 * Arranges a tab with a wish panel on the left and a recycled list of dispatch tasks on the right.
 * Each task row holds a summary that stays the same in both states, plus a waiting and a running
 * group laid over the same area. The wish panel builds its stock cells and its choices from one
 * array, so that stock and choice with the same number belong together.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Stars } from "#core/look/Stars";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import {
	CinnabarButton,
	GiltButton,
	HelpButton,
	PatinaButton,
} from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { CommandDispatchTaskItem } from "#modules/command/dispatch/CommandDispatchTaskItem";
import { CommandDispatchUI } from "#modules/command/dispatch/CommandDispatchUI";
import { TaskSummary } from "#modules/command/dispatch/TaskSummary";
import { WishPanel } from "#modules/command/dispatch/WishPanel";

/**
 * Only the length counts: four type pictures and four heads per row.
 */
const FOUR = [0, 1, 2, 3];
/**
 * Three buttons share this spot, and recall and collect even share the running group, so one of
 * them has to be hidden at a time. The const assertion keeps size a pair instead of a plain number
 * array when it is spread into the props.
 */
const BUTTON = { size: [120, 56], x: 404 } as const;
/**
 * The index becomes part of the names stock0 to stock5 and choice0 to choice5, so the order
 * matters. The texts appear on the choices only; the stocks use just the count.
 */
const WISHES = ["#7498#", "#7499#", "#7500#", "#7501#", "#7502#", "#4105#"];

/**
 * Heads, bar and rate share the edges x 30 and 334: the bar is 304 wide around 182. The countdown
 * has the bar's centre, so it reads as the bar's label and must move with it.
 */
const row = (
	<CommandDispatchTaskItem size={[956, 106]} with={[<RowFrame />]}>
		<TaskSummary name="summary">
			<PartTitle name="name" x={-460} y={27} anchor={LEFT} />
			<Stars
				name="grade"
				most={4}
				starSize={20}
				x={-340}
				y={27}
				anchor={LEFT}
			/>
			<Layout name="types" hug="both" gap={8} x={-460} y={-20} anchor={LEFT}>
				{FOUR.map(() => (
					<Sprite size={[46, 46]} />
				))}
			</Layout>
			<GoodsItem name="first" size={[76, 76]} x={-192} />
			<ItemCell name="second" size={[76, 76]} x={-108} />
			<NoteText name="chance" x={-62} anchor={LEFT} />
		</TaskSummary>
		<Group name="waiting">
			<PartTitle text="#11068#" x={180} color={colors.quiet} />
			<PatinaButton name="btnDispatch" text="#4286#" {...BUTTON} />
		</Group>
		<Group name="running">
			<Layout name="heads" hug="both" gap={3} x={30} y={18} anchor={LEFT}>
				{FOUR.map(() => (
					<GeneralHead size={[48, 48]} />
				))}
			</Layout>
			<NoteText name="rate" x={334} y={18} anchor={RIGHT} color={colors.gain} />
			<Bar name="progress" metal="blue" size={[304, 24]} x={182} y={-28} />
			<Countdown
				name="time"
				fontSize={18}
				color="#ffffff"
				outline={2.5}
				x={182}
				y={-28}
			/>
			<CinnabarButton name="btnRecall" text="#11233#" {...BUTTON} />
			<GiltButton name="btnCollect" text="#5922#" {...BUTTON} />
		</Group>
	</CommandDispatchTaskItem>
);

/**
 * The choices start hidden and hang from their top edge at y 136, just under the wish button. Two
 * columns and three rows make them 302 × 282, so once open they cover the stocks down to y -146,
 * and the input blocker belongs to that overlap. The wish heading is shifted by -24 to leave room
 * for the help button, which stands outside the panel at x -368.
 */
export default (
	<CommandDispatchUI name="CommandDispatchUI">
		<TabBody>
			<WishPanel
				name="pray"
				size={[320, 602]}
				x={-495}
				with={[<Frame frame="panel" />]}
			>
				<SectionTitle title="许愿" size={[244, 34]} x={-24} y={275} />
				<ItemCell name="wish" size={[98, 98]} quality={5} x={-92} y={196} />
				<ValueText name="name" fontSize={24} x={54} y={224} />
				<PatinaButton
					name="btnWish"
					text="许愿"
					size={[140, 48]}
					x={54}
					y={174}
				/>
				<SectionTitle title="持有材料" size={[292, 34]} y={112} />
				<Layout
					name="stocks"
					direction="grid"
					columns={3}
					hug="both"
					gap={[18, 38]}
					y={-12}
				>
					{WISHES.map((_, i) => (
						<GoodsItem name={`stock${i}`} size={[80, 80]}>
							<ListText name="name" fontSize={18} y={-55} room={94} />
						</GoodsItem>
					))}
				</Layout>
				<Layout
					name="choices"
					direction="grid"
					columns={2}
					hug="both"
					gap={6}
					padding={12}
					y={136}
					anchor={[0.5, 1]}
					active={false}
					with={[<Frame frame="tooltip" />, <InputBlocker />]}
				>
					{WISHES.map((text, i) => (
						<RowFrame name={`choice${i}`} size={[136, 82]}>
							<Sprite name="icon" size={[50, 50]} x={-32} />
							<ValueText text={text} x={30} />
						</RowFrame>
					))}
				</Layout>
			</WishPanel>
			<HelpButton x={-368} y={272} />
			<GoodsLine name="cost" fontSize={20} x={-638} y={-200} anchor={LEFT} />
			<PatinaButton
				name="btnRefresh"
				text="#1017#"
				size={[128, 56]}
				x={-577}
				y={-254}
			/>
			<GiltButton
				name="btnCollectAll"
				text="#7259#"
				size={[152, 56]}
				x={-425}
				y={-254}
			/>
			<Panel size={[980, 602]} x={165} />
			<RecyclingList name="list" size={[978, 586]} x={165} gap={6} row={row}>
				<ScrollBar />
			</RecyclingList>
			<EmptyState name="empty" text="暂无派遣任务" x={165} active={false} />
		</TabBody>
	</CommandDispatchUI>
);
