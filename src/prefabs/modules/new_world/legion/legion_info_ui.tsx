/*
 * Lays out the legion tab: a landscape with the legion's name, city and flag, and a panel of facts
 * with two buttons. A notice for players without a legion is built beside it, and both start
 * active, so one has to be hidden.
 */
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { WindowTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { LegionInfoView } from "#modules/new_world/legion/LegionInfoView";

/**
 * The keys become the node names of the facts and the values their titles. Lines appear in the
 * order written here, so moving an entry moves its line; renaming a key renames its node.
 */
const FACTS = {
	country: "国家",
	level: "军团等级",
	members: "团员人数",
	city: "驻扎城池",
	post: "我的职位",
	contribution: "我的贡献",
	notices: "剩余公告",
};

export default (
	<LegionInfoView name="legion_info_ui">
		<TabBody>
			<Group name="own">
				<Landscape
					name="scene"
					path="images/MapBg/land221"
					size={[820, 602]}
					x={-245}
				>
					<WindowTitle
						name="name"
						fontSize={64}
						outline={4}
						y={220}
						room={720}
					/>
					<Sprite name="city" scale={1.1} x={90} y={-120} />
					<Sprite name="flag" x={-136} y={5} />
				</Landscape>
				<Panel name="panel" size={[480, 602]} x={415}>
					<SectionTitle title="军团概况" size={[430, 34]} y={262} />
					<Column name="facts" gap={24} y={222}>
						{Object.entries(FACTS).map(([name, title]) => (
							<Fact name={name} title={title} width={420} />
						))}
					</Column>
					<Group name="orders" y={-244}>
						<PatinaButton name="btn_flag" text="更换旗帜" x={-112} />
						<GiltButton name="btn_recruit" text="招募公告" x={112} />
					</Group>
				</Panel>
			</Group>
			<EmptyState
				name="none"
				text="您尚未加入军团"
				picture="images/MenuIcon/legion"
			/>
		</TabBody>
	</LegionInfoView>
);
