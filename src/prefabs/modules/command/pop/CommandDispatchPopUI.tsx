/*
 * Lays out the window for sending generals on a task: the task and the picked heads on the left,
 * the generals to choose from on the right. One head element serves both as the four picked places
 * and as the row of the list, so a change to it shows in both. The tabs above the list name the
 * troop types, and the empty state takes the list's place when there is nothing to show.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Stars } from "#core/look/Stars";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { ListText, NoteText, PartTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import { CommandDispatchHeadItem } from "#modules/command/dispatch/CommandDispatchHeadItem";
import { CommandDispatchPopView } from "#modules/command/dispatch/CommandDispatchPopView";
import {
	TaskSummary,
	TYPE_PICTURES,
} from "#modules/command/dispatch/TaskSummary";

/**
 * Four types and four picked places; the two counts must agree because each type stands above a
 * head.
 */
const FOUR = [0, 1, 2, 3];

/**
 * At 96 wide, four heads with gaps of 2 take 390 of the well's 410, and five with gaps of 6 take
 * 504 of the list's 540. A wider head has to fit both.
 */
const head = (
	<CommandDispatchHeadItem size={[96, 132]}>
		<GeneralHead name="head" size={[80, 80]} y={20}>
			<ListText name="name" fontSize={18} room={96} y={-72} />
		</GeneralHead>
		<Sprite name="type0" size={[32, 32]} x={-19} y={-22} />
		<Sprite name="type1" size={[32, 32]} x={19} y={-22} />
	</CommandDispatchHeadItem>
);

/**
 * The types' pitch is 54 + 44 = 98 and the picked heads' is 96 + 2 = 98, both centred on x -277,
 * so each type is directly above its head. Change size and gap together.
 */
export default (
	<CommandDispatchPopView name="CommandDispatchPopUI">
		<PopupWindow title="#11054#" size={[1040, 640]}>
			<Well size={[410, 440]} x={-277} y={16} />
			<TaskSummary name="summary" typePictures={TYPE_PICTURES.choice} x={-277}>
				<PartTitle name="name" x={-188} y={208} anchor={LEFT} />
				<Stars name="grade" most={4} x={188} y={208} anchor={RIGHT} />
				<GoodsItem name="first" size={[76, 76]} x={-150} y={144}>
					<ListText name="name" fontSize={18} y={-52} />
				</GoodsItem>
				<ItemCell name="second" size={[76, 76]} x={-54} y={144} />
				<ListText name="wishName" fontSize={18} x={-54} y={92} />
				<NoteText name="chance" x={-4} y={144} anchor={LEFT} />
				<SectionTitle title="所需兵种" size={[380, 34]} y={54} />
				<Layout name="types" hug="both" gap={44} y={6}>
					{FOUR.map(() => (
						<Sprite size={[54, 54]} />
					))}
				</Layout>
			</TaskSummary>
			<Layout name="picked" hug="both" gap={2} x={-277} y={-90}>
				{FOUR.map(() => head)}
			</Layout>
			<RichText
				name="rate"
				fontSize={24}
				color={colors.body}
				x={-277}
				y={-180}
			/>
			<NoteText name="noRate" text="—" fontSize={24} x={-220} y={-180} />
			<PatinaButton
				name="btnOneKey"
				text="#2643#"
				size={[196, 60]}
				x={-384}
				y={-252}
			/>
			<GiltButton
				name="btnStart"
				text="#11055#"
				size={[196, 60]}
				x={-170}
				y={-252}
			/>
			<Tabs
				texts={["#6976#", "步兵", "骑兵", "弓兵", "术士", "器械"]}
				tabSize={[82, 46]}
				size={[532, 46]}
				x={216}
				y={212}
			/>
			<RecyclingList
				name="list"
				size={[540, 464]}
				columns={5}
				gap={6}
				x={216}
				y={-50}
				row={head}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="empty"
				text="没有这一兵种的武将"
				picture="images/MenuIcon/generals"
				x={216}
				y={-50}
				active={false}
			/>
		</PopupWindow>
	</CommandDispatchPopView>
);
