/*
 * Lays out the troop team window as one tree of nodes: the foe's facts on the left, the list of
 * teams in the middle, and on the right either the form for a new team or the player's own team.
 * The parts are built once as constants and put together under the view at the end. Texts and
 * buttons without content here carry a name, by which they can be found and filled. The panels of
 * the right side share one place, and the own team starts hidden.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { NameLabel } from "#core/common/NameLabel";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { NumberField, RadioButton } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText, ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { SelfTeamComp } from "#modules/troop_team/SelfTeamComp";
import { SelfTeamMemberItem } from "#modules/troop_team/SelfTeamMemberItem";
import { TeamListComp } from "#modules/troop_team/TeamListComp";
import { TroopTeamItem } from "#modules/troop_team/TroopTeamItem";
import { TroopTeamView } from "#modules/troop_team/TroopTeamView";

/**
 * The three columns share this height and the Y below, so they stay level with each other.
 */
const HEIGHT = 530;
const Y = -26;
/**
 * The order matters: the title at index i goes to the node item_(i + 1), so moving an entry puts
 * its title beside another node's value.
 */
const FACTS = [
	"队伍限制",
	"敌军等级",
	"连胜上限",
	"军功",
	"敌军队数",
	"出战人数",
];

/**
 * item_0 stands apart because it has a value and no title. The six facts follow 33 apart, from y =
 * 76 for item_1 down to 76 - 33 * 5 = -89 for item_6, just above the heading at -126; a seventh
 * would run into it.
 */
const foe = (
	<Panel name="legion_info_ui" size={[300, HEIGHT]} x={-432} y={Y}>
		<PortraitCell name="head" size={[110, 110]} quality={5} y={194} />
		<Group name="item_0" y={116}>
			<ValueText name="value" room={270} />
		</Group>
		{FACTS.map((title, i) => (
			<Fact name={`item_${i + 1}`} title={title} y={76 - 33 * i} />
		))}
		<SectionTitle title="奖励" size={[264, 34]} y={-126} />
		<DataScrollList
			name="rewards"
			size={[264, 84]}
			y={-186}
			horizontal
			vertical={false}
			gap={10}
			padding={4}
			row={<GoodsItem size={[76, 76]} />}
		/>
		<ListText name="leftNum" y={-244} />
	</Panel>
);

/**
 * Template for a row of the list. The bar's left edge, -60 - 228 / 2 = -174, lines up with the
 * texts. The limits get 232 of room and so end at 58, before the button that begins at 124 - 52 =
 * 72.
 */
const team = (
	<Group size={[380, 104]} with={[<RowFrame />]}>
		<ValueText name="name" anchor={LEFT} x={-174} y={28} room={340} />
		<NoteText name="limits" anchor={LEFT} x={-174} room={232} />
		<Bar
			name="members"
			metal="green"
			text=""
			size={[228, 22]}
			x={-60}
			y={-30}
		/>
		<PatinaButton
			name="join_btn"
			text="加入"
			size={[104, 48]}
			x={124}
			y={-16}
		/>
	</Group>
);

/**
 * The list and the notice for no teams lie in the same panel; the notice starts inactive so that
 * it does not cover the rows.
 */
const teams = (
	<Panel
		name="teams"
		size={[410, HEIGHT]}
		x={-67}
		y={Y}
		with={[<TeamListComp />]}
	>
		<SectionTitle title="队伍" size={[376, 34]} y={236} />
		<RecyclingList name="list" size={[402, 466]} y={-22} gap={6} row={team}>
			<ScrollBar />
		</RecyclingList>
		<EmptyState
			name="no_team"
			text="还没有队伍，创建一支吧"
			picture="images/MenuIcon/legion"
			active={false}
		/>
	</Panel>
);

/**
 * Spread into both panels of the right side, so that one can take the other's place without a
 * shift. From 365 - 217 = 148 it leaves 10 after the teams, which end at -67 + 205 = 138.
 */
const side = { size: [434, HEIGHT], x: 365, y: Y } as const;

/**
 * A row for radio buttons made from one template; two of them with the gap take 190 + 8 + 190 =
 * 388 of the 394. The caller's props come last, so they add the name and place and would override
 * the size given here.
 */
const Choices = (props: NodeProps) => (
	<TroopTeamItem
		size={[394, 48]}
		choice={<RadioButton size={[190, 48]} />}
		with={[<Layout gap={8} />]}
		{...props}
	/>
);

const creation = (
	<Panel name="team_ui" {...side}>
		<Landscape path="images/battle_bg/zc234" size={[402, 150]} y={174} />
		<BodyText text="最低等级" anchor={LEFT} x={-197} y={58} />
		<NumberField
			name="level_limit_item"
			size={[250, 46]}
			step={10}
			x={72}
			y={58}
		/>
		<SectionTitle title="队伍限制" size={[394, 34]} y={6} />
		<Choices name="team_limit_item" y={-38} />
		<SectionTitle title="服务器" size={[394, 34]} y={-90} />
		<Choices name="server_limit_item" y={-134} />
		<GiltButton name="create_team_btn" text="创建队伍" y={-214} />
	</Panel>
);

/**
 * Cell that SelfTeamComp receives as its template; it is not placed in the tree directly.
 */
const member = (
	<SelfTeamMemberItem size={[198, 76]} with={[<RowFrame />]}>
		<Seal name="place" size={[38, 38]} x={-70} />
		<NameLabel
			name="name"
			fontSize={20}
			anchor={LEFT}
			x={-42}
			y={13}
			room={134}
		/>
		<NoteText name="level" anchor={LEFT} x={-42} y={-15} />
	</SelfTeamMemberItem>
);

/**
 * The grid holds exactly eight cells: two across take 2 * 198 + 6 = 402 of 404, and four down take
 * 4 * 76 + 3 * 6 = 322. The buttons fire_btn and sign_out_btn stand on the same spot, so they
 * would overlap if both were shown.
 */
const own = (
	<Panel
		name="self_team_ui"
		{...side}
		active={false}
		with={[<SelfTeamComp cell={member} />]}
	>
		<Layout
			name="grid_layout"
			direction="grid"
			gap={6}
			size={[404, 322]}
			y={90}
		/>
		<NoteText name="hint" y={-92} />
		<CinnabarButton
			name="dissolution_btn"
			text="解散"
			size={[124, 48]}
			x={-138}
			y={-142}
		/>
		<PatinaButton name="kick_btn" text="踢出" size={[124, 48]} y={-142} />
		<PatinaButton name="invite_btn" size={[124, 48]} x={138} y={-142} />
		<GiltButton name="fire_btn" text="出战" y={-214} />
		<CinnabarButton name="sign_out_btn" text="退出队伍" y={-214} />
	</Panel>
);

export default (
	<TroopTeamView name="troop_team_ui">
		<PopupWindow size={[1220, 640]}>
			{foe}
			{teams}
			{creation}
			{own}
		</PopupWindow>
	</TroopTeamView>
);
