/*
 * Shows a building of the map as a picture on the left and a column of titled facts on the right,
 * with the values left blank here.
 */
import { Sprite } from "#engine/Sprite";
import { Column, Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { PopupWindow } from "#look/windows";
import { NewWorldBuildingInfoView } from "#modules/new_world/area/NewWorldBuildingInfoView";

/**
 * Each key becomes the name of its fact's node and the order of the keys is the order on screen,
 * so a renamed key also renames the node.
 */
const FACTS = {
	country: "国家",
	level: "等级",
	server: "服务器",
	flag: "旗号",
	attacks: "攻击值",
	protection: "免战保护",
};

export default (
	<NewWorldBuildingInfoView name="new_world_building_info_ui">
		<PopupWindow size={[760, 370]}>
			<Landscape
				name="scene"
				path="images/MapBg/land221"
				size={[340, 246]}
				x={-172}
				y={-24}
			>
				<Sprite name="city" scale={0.6} y={-24} />
			</Landscape>
			<Column name="facts" gap={10} x={184} y={98}>
				{Object.entries(FACTS).map(([name, title]) => (
					<Fact name={name} title={title} width={310} />
				))}
			</Column>
		</PopupWindow>
	</NewWorldBuildingInfoView>
);
