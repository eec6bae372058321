/*
 * Lays out the wheel and its side column. The board carries two goods cells and one reward for
 * each sector, all placed by the same function from its centre, with the turning hand and a glow
 * on top. The column beside it holds the grand prize, the progress and the buttons.
 */
import { SECTORS } from "#cache/activity/matrixRules";
import { GoodsItem } from "#core/common/GoodsItem";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { BodyText, PartTitle } from "#look/texts";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import { EightMatrixUI } from "#modules/eight_matrix/EightMatrixUI";
import { namedCell } from "../activity/parts";

/**
 * The column is really centred 8 to the left, at 302. The two small buttons sit 94 either side of
 * that, at 208 and 396, so their outer edges meet those of the 360-wide panel.
 */
const SIDE_X = 310;

/** A place on the wheel, so many sectors clockwise from the top. */
function at(sectors: number, radius: number) {
	// A sector is an eighth of the circle, so SECTORS must hold eight names to close the ring.
	const angle = (sectors * Math.PI) / 4;
	// Sine gives x and cosine y, since the angle starts at the top and y points up: at(2, 132) is
	// x 132, y 0.
	return {
		x: Math.round(radius * Math.sin(angle)),
		y: Math.round(radius * Math.cos(angle)),
	};
}

/**
 * Sector i owns cells 2i and 2i + 1, while its reward is named from 1. For sector 0 the cells land
 * at x -40 and 40, y 212.
 */
export default (
	<EightMatrixUI name="eight_matrix_ui">
		<PopupWindow title="八阵图" size={[1040, 640]}>
			<Sprite
				name="matrixSpr"
				path="ui/eight_matrix/board"
				size={[540, 540]}
				x={-212}
				y={-26}
			>
				<Group name="cells">
					{SECTORS.flatMap((_, i) =>
						[-0.24, 0.24].map((side) => (
							<GoodsItem size={[62, 62]} {...at(i + side, 216)} />
						)),
					)}
				</Group>
				{SECTORS.map((name, i) => (
					<Group name={`reward${i + 1}`} {...at(i, 132)}>
						<Sprite name="reward" size={[68, 68]} />
						<PartTitle
							text={name}
							fontSize={34}
							color={colors.onPainting}
							outline={2}
						/>
					</Group>
				))}
				<Group name="effNode">
					<Sprite path="ui/activity/star_hand" size={[200, 200]} />
					<Frame frame="knob" size={[52, 52]} />
				</Group>
				<Flash name="glow" path="effect/ui/eightMatrix/zdj" />
			</Sprite>
			<SectionTitle title="八阵大奖" size={[360, 34]} x={SIDE_X - 8} y={206} />
			<Well size={[360, 176]} x={SIDE_X - 8} y={92} />
			<GoodsCells
				name="great"
				cell={namedCell}
				x={SIDE_X - 8}
				y={110}
				hug="both"
				gap={44}
			/>
			<Seal
				name="bigReward"
				size={[72, 72]}
				stamped
				text="已领"
				x={SIDE_X - 8}
				y={110}
			/>
			<Bar name="progress" text="" size={[360, 24]} x={SIDE_X - 8} y={-22} />
			<PatinaButton
				name="btnReward"
				text="奖励一览"
				size={[172, 46]}
				x={SIDE_X - 102}
				y={-78}
			/>
			<PatinaButton
				name="btnDesc"
				text="规则"
				size={[172, 46]}
				x={SIDE_X + 86}
				y={-78}
			/>
			<Countdown name="leftTimeLb" x={SIDE_X - 8} y={-140} />
			<BodyText name="descLb" x={SIDE_X - 8} y={-196} />
			<GiltButton name="btnOpen" x={SIDE_X - 8} y={-254} />
		</PopupWindow>
	</EightMatrixUI>
);
