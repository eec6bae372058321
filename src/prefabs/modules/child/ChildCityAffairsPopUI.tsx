/*
 * Lays out the window for a city's affairs: six equal rows built by `Affair`, each with progress,
 * steps and buttons, above a footer with the action points and a button to go on. The row index
 * sets both the place and the picture.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LEFT, RIGHT } from "#look/places";
import { CountText, NoteText, PartTitle } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { ChildCityAffairsItem } from "#modules/child/city/ChildCityAffairsItem";
import { ChildCityAffairsPopView } from "#modules/child/city/ChildCityAffairsPopView";

/**
 * Offsets such as `76 - WIDTH / 2` count from the row's left edge.
 */
const WIDTH = 984;
/**
 * Distance from one row to the next; each is 4 lower than this, which makes the gap.
 */
const ROW = 74;

/**
 * Index 0 stands at y 186 and index 5 at -184, while pictures are numbered from 1. The steps have
 * no x of their own here, so they share the group's centre until spread out; their diamonds end up
 * on the bar's lower edge, at y 0. `btn1` and `spBreak` share one spot and would overlap if shown
 * together.
 */
const Affair = ({ index }: { index: number }) => (
	<ChildCityAffairsItem
		size={[WIDTH, ROW - 4]}
		y={186 - index * ROW}
		with={[<Frame frame="row" />]}
	>
		<Sprite
			path={`images/Child/affair_${index + 1}`}
			size={[52, 52]}
			x={38 - WIDTH / 2}
		/>
		<PartTitle name="name" x={76 - WIDTH / 2} y={13} anchor={LEFT} />
		<NoteText name="lbAttr" x={76 - WIDTH / 2} y={-16} anchor={LEFT} />
		<Bar name="pb" size={[470, 24]} x={-76} y={12} metal="green" />
		<Group name="steps" x={-76} y={-16}>
			{[0, 1, 2, 3].map((step) => (
				<CountText name={`lb${step}`}>
					<Frame frame="section_diamond" size={[12, 12]} y={16} />
				</CountText>
			))}
		</Group>
		<CountText name="val" x={-76} y={12} fontSize={18} />
		<PatinaButton name="btn1" text="突破" size={[100, 44]} x={250} />
		<Seal name="spBreak" text="已破" size={[48, 48]} x={250} />
		<PatinaButton name="btn0" size={[130, 52]} x={WIDTH / 2 - 82}>
			<RedPoint name="spTip" x={62} y={24} active={false} />
		</PatinaButton>
	</ChildCityAffairsItem>
);

/**
 * `fee` starts hidden and fits in above the first row, whose top is at y 221.
 */
export default (
	<ChildCityAffairsPopView name="ChildCityAffairsPopUI">
		<PopupWindow title="城中政务" size={[1060, 640]}>
			{[0, 1, 2, 3, 4, 5].map((index) => (
				<Affair index={index} />
			))}
			<NoteText text="行动力" x={-490} y={-262} anchor={LEFT} fontSize={20} />
			<Bar name="action" size={[300, 24]} text="" x={-262} y={-262} />
			<Group name="fee" x={105} y={241} active={false}>
				<NoteText text="行动力已尽，每次政务" anchor={LEFT} fontSize={20} />
				<GoodsLine name="price" x={208} anchor={LEFT} />
			</Group>
			<NoteText name="obstacle" x={268} y={-262} anchor={RIGHT} />
			<GiltButton name="btnNext" x={380} y={-262} />
		</PopupWindow>
	</ChildCityAffairsPopView>
);
