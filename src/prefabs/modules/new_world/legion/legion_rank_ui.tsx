/*
 * Lays out the legion ranking, with the player's own legion on a landscape at the left and the
 * table of legions at the right. The empty notice starts inactive.
 */
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { RankHeading, RankRow } from "#look/ranks";
import { SceneText, WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody } from "#look/windows";
import { LegionRankView } from "#modules/new_world/legion/LegionRankView";

/**
 * Shared by heading and rows to keep their columns aligned.
 */
const table = { width: 860, columns: [130, 130], tail: 130 };

/**
 * The banner's middle at 372 lies within the last 130 of the 860 wide row, which run from 300 to
 * 430. If the width or tail changes, move it as well.
 */
const legion = (
	<RankRow {...table}>
		<Sprite name="banner" size={[60, 60]} x={372} />
	</RankRow>
);

export default (
	<LegionRankView name="legion_rank_ui">
		<TabBody>
			<Landscape
				name="scene"
				path="images/MapBg/land334"
				size={[400, 602]}
				lean={0.1}
				x={-455}
			>
				<Sprite path="images/Place/erji" y={-130} />
				<SceneText text="我的军团" y={250} />
				<WindowTitle name="own" fontSize={48} outline={4} y={198} room={360} />
				<SceneText
					name="howToJoin"
					size={[284, 0]}
					overflow="grow"
					align="center"
					y={136}
				/>
			</Landscape>
			<Panel name="panel" size={[900, 602]} x={205}>
				<RankHeading
					{...table}
					titles={["名次", "军团", "等级", "人数"]}
					y={276}
				/>
				<RecyclingList
					name="list"
					size={[888, 546]}
					y={-18}
					gap={6}
					row={legion}
				>
					<ScrollBar />
				</RecyclingList>
				<EmptyState
					name="empty"
					text="本赛季尚无军团"
					picture="images/MenuIcon/legion"
					active={false}
				/>
			</Panel>
		</TabBody>
	</LegionRankView>
);
