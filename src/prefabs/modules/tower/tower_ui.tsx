/*
 * Lays out the tower's entry screen in three columns: the tower with its enter button, the guards'
 * formation above the rewards, and a ranking. Two parts start inactive: a reward preview over the
 * tower, and the strategy list, which has the size and place of the ranking panel and so covers it
 * when shown. Both reward rows keep the name reward_list, and several nodes are called empty, so
 * they are told apart by their parents.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { Frame } from "#core/look/Frame";
import { RankMark } from "#core/look/RankMark";
import { RowFrame } from "#core/look/RowFrame";
import { DataScrollList } from "#engine/DataScrollList";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import {
	ListName,
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { EmptyState, Medal } from "#look/things";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { TowerBoxView } from "#modules/tower/TowerBoxView";
import { TowerRankRow } from "#modules/tower/TowerRankRow";
import {
	TowerGuideRow,
	TowerStrategyView,
} from "#modules/tower/TowerStrategyView";
import { RewardRow } from "./parts";

/**
 * The columns at -116, 76 and 172 match the headings above the list, anchors included. Move a
 * column and its heading together.
 */
const rankRow = (
	<TowerRankRow size={[384, 60]} with={[<RowFrame />]}>
		<RankMark name="rank" x={-156} />
		<ListName name="role_name" x={-116} anchor={LEFT} room={160} />
		<ListText name="country" x={76} />
		<ValueText name="level" x={172} anchor={RIGHT} />
	</TowerRankRow>
);

/**
 * The name has room for 196 from x -130 and ends at 66, 14 before the watch button.
 */
const guideRow = (
	<TowerGuideRow size={[384, 64]} with={[<RowFrame />]}>
		<CountryFlag name="flag" x={-160} />
		<NameLabel name="name" x={-130} anchor={LEFT} room={196} />
		<PatinaButton name="btn_watch" text="观看" size={[100, 40]} x={130} />
	</TowerGuideRow>
);

/**
 * The nine texts on the map form a grid of three by three, 68 apart, filled from the top left
 * along each row: index 0 is at (-68, 68), 4 in the centre, 5 at (68, 0) and 8 at (68, -68). They
 * have no names, so their order is what ties a text to its place. The two middle panels are 306
 * and 286 high with 10 between them, which adds up to the 602 of the side columns; a change to one
 * has to be taken from the other.
 */
export default (
	<TowerBoxView name="tower_ui">
		<TabBody>
			<Landscape path="images/MapBg/zc221" size={[480, 602]} x={-415} />
			<Sprite name="main_bg" size={[440, 440]} x={-415} y={10} />
			<WindowTitle name="lb_floor" x={-415} y={256} fontSize={44} outline={3} />
			<GiltButton name="enter_tower" text="#2177#" x={-415} y={-250} />
			<Medal
				name="btn_reward_box"
				hue="ochre"
				picture="images/MenuIcon/chest"
				text="奖励"
				size={[70, 70]}
				x={-230}
				y={-232}
			/>
			<Panel
				name="prview_reward"
				size={[400, 190]}
				x={-415}
				y={-90}
				active={false}
			>
				<PartTitle name="lb_title" y={66} />
				<RewardRow y={-4} />
			</Panel>

			<Panel name="map" size={[400, 306]} x={35} y={148}>
				<SectionTitle title="守军阵型" size={[368, 34]} y={124} />
				<Sprite name="map_preview" size={[228, 228]} y={-22}>
					{Array.from({ length: 9 }, (_, i) => (
						<SceneText
							x={((i % 3) - 1) * 68}
							y={(1 - Math.floor(i / 3)) * 68}
							fontSize={28}
							color="#ffff99"
						/>
					))}
				</Sprite>
			</Panel>
			<Panel name="reward_box" size={[400, 286]} x={35} y={-158}>
				<SectionTitle title="#17501#" size={[368, 34]} y={114} />
				<RewardRow y={40} />
				<EmptyState
					name="empty"
					text="通关后每日可再领一次"
					y={26}
					active={false}
				/>
			</Panel>
			<PatinaButton name="refresh_tower" text="#17502#" x={35} y={-250} />

			<Panel name="right_bg" size={[410, 602]} x={450}>
				<SectionTitle title="#2174#" size={[378, 34]} y={272} />
				<NoteText text="#2180#" x={-116} y={234} anchor={LEFT} />
				<NoteText text="#2181#" x={76} y={234} />
				<NoteText text="#2179#" x={172} y={234} anchor={RIGHT} />
				<DataScrollList
					name="rank_list"
					size={[408, 422]}
					y={4}
					gap={4}
					row={rankRow}
				>
					<ScrollBar />
				</DataScrollList>
				<EmptyState name="empty" text="还没有人登塔" active={false} />
				<PatinaButton name="btn_strategy" text="#1230#" y={-250} />
			</Panel>
			<TowerStrategyView
				name="tower_strategy_ui"
				size={[410, 602]}
				x={450}
				active={false}
				with={[<Frame frame="panel" />]}
			>
				<Tabs texts={["#1258#", "#1259#", "#1260#"]} size={[364, 46]} y={264} />
				<NoteText text="#1240#" y={218} />
				<DataScrollList
					name="list"
					size={[408, 400]}
					y={-6}
					gap={4}
					row={guideRow}
				>
					<ScrollBar />
				</DataScrollList>
				<EmptyState name="empty" text="该国尚无通关战报" />
				<PatinaButton name="exit" text="#1853#" y={-250} />
			</TowerStrategyView>
		</TabBody>
	</TowerBoxView>
);
