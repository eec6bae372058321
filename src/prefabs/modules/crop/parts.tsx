import { CountryFlag } from "#core/common/CountryFlag";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { Column, Fact } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import {
	ListText,
	NoteText,
	PartTitle,
	PopupTitle,
	ValueText,
	WindowTitle,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody, Well } from "#look/windows";
import { CropDetailView } from "#modules/crop/CropDetailView";
import { CropInfoView } from "#modules/crop/CropInfoView";
import { CropTechCard } from "#modules/crop/CropTechCard";

const WIDTH = 372;

/** The guild's board, as high as a tab. */
export const Board = (props: NodeProps) => (
	<Panel size={[420, 602]} {...props} with={[<CropDetailView />]}>
		<CountryFlag name="flag" size={[44, 44]} x={-164} y={258} />
		<PopupTitle name="name" anchor={LEFT} x={-130} y={258} room={310} />
		<Column name="facts" y={218}>
			<Fact name="leader" title="军团长" width={WIDTH} />
			<Fact name="level" title="军团等级" width={WIDTH} />
			<Fact name="members" title="团员人数" width={WIDTH} />
			<Fact name="post" title="我的职位" width={WIDTH} />
			<Fact name="contribution" title="我的贡献" width={WIDTH} />
		</Column>
		<SectionTitle title="宣言" size={[WIDTH, 34]} y={-2} />
		<Well size={[WIDTH, 84]} y={-66} />
		<ListText name="declare" size={[WIDTH - 28, 72]} overflow="clip" y={-66} />
		<SectionTitle title="公告" size={[WIDTH, 34]} y={-136} />
		<Well size={[WIDTH, 120]} y={-218} />
		<ListText name="board" size={[WIDTH - 28, 108]} overflow="clip" y={-218} />
	</Panel>
);

export const guildInfo = (name: string, picture: string, seat: string) => (
	<CropInfoView name={name}>
		<TabBody>
			<Landscape name="seat" path={picture} size={[880, 602]} x={-215}>
				<Sprite path={`images/Place/${seat}`} scale={1.05} y={-104} />
				<WindowTitle name="name" fontSize={64} outline={4} y={220} room={780} />
			</Landscape>
			<Board name="board" x={445} />
			<Panel name="none" size={[420, 602]} x={445} active={false}>
				<EmptyState text="您尚未加入军团" picture="images/MenuIcon/legion" />
			</Panel>
		</TabBody>
	</CropInfoView>
);

/** 560 wide. */
export const TechCard = (props: NodeProps) => (
	<CropTechCard name="card" size={[560, 116]} {...props}>
		<Sprite name="icon" size={[98, 98]} x={-231} />
		<PartTitle name="name" anchor={LEFT} x={-166} y={36} />
		<ValueText name="level" anchor={RIGHT} x={280} y={36} />
		<NoteText name="desc" anchor={LEFT} x={-166} y={2} room={446} />
		<Bar name="progress" text="" size={[446, 24]} x={57} y={-34} />
	</CropTechCard>
);
