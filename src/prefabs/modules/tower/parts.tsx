/*
 * Holds the pieces that several tower windows share: a row of rewards, the result popup and the
 * columns of souls. RewardRow lets a caller replace its name, size or cell, while hug and gap come
 * after the props and stay fixed. Its width starts at 0 because hug sets it from the goods.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GoodsCells, NamedGoods } from "#look/goods";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText, NoteText, PartTitle, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { SoulColumn } from "#modules/tower/soul/SoulColumn";
import { TowerFinishedFailView } from "#modules/tower/TowerFinishedFailView";
import { SOUL_NAMES } from "#rules/soulRules";

/** Goods side by side, with their names below. */
export const RewardRow = (props: NodeProps) => (
	<GoodsCells
		name="reward_list"
		size={[0, 132]}
		cell={<NamedGoods room={110} />}
		{...props}
		hug="width"
		gap={28}
	/>
);

/**
 * One popup serves both outcomes, and the title is all that the caller chooses. Passed and failed
 * are both built, at the same size of 564 by 176, so either can stand in the popup without
 * changing its height. Closable is off, which leaves the answer to the row of buttons.
 */
export const TowerResult = ({ title }: { title: string }) => (
	<TowerFinishedFailView name="tower_finished_ui">
		<Popup title={title} closable={false}>
			<Group name="passed" size={[564, 176]}>
				<RewardRow y={40} />
				<Countdown name="left_time" y={-68} />
			</Group>
			<Well name="failed" size={[564, 176]}>
				<Landscape path="images/MapBg/zc221" size={[148, 148]} x={-194}>
					<Sprite
						path="images/MapIcon/TowerIcon/BZ6005"
						size={[132, 132]}
						y={-2}
					/>
				</Landscape>
				<BodyText text="#17237#" x={-108} y={48} anchor={LEFT} room={380} />
				<NoteText text="#17238#" x={-108} anchor={LEFT} fontSize={22} />
				<ValueText name="lb_free_times_val" x={44} anchor={LEFT} />
				<GoodsLine name="cost_gold" x={-108} y={-48} anchor={LEFT} />
			</Well>
			<ConfirmRow name="buttons" confirmText="#2225#" cancelText="#2214#" />
		</Popup>
	</TowerFinishedFailView>
);

/**
 * Columns are 172 wide and 182 apart. With five names they sit at -364, -182, 0, 182 and 364 and
 * fill the 900 exactly; the 2 in the formula is the middle index, so another count would sit off
 * centre. Each column is named after its soul.
 */
export const SoulColumns = () => (
	<Group name="souls" size={[900, 290]}>
		{SOUL_NAMES.map((soul, i) => (
			<SoulColumn
				name={soul}
				soul={soul}
				size={[172, 290]}
				x={(i - 2) * 182}
				with={[<Frame frame="panel" />]}
			>
				<GoodsItem name="cell" size={[124, 124]} y={66}>
					<PartTitle name="name" y={-84} />
				</GoodsItem>
				<ValueText name="level" y={-52} />
				<Bar name="bar" metal="purple" text="" size={[148, 24]} y={-86} />
				<NoteText name="gain" y={-120} color={colors.gain} />
			</SoulColumn>
		))}
	</Group>
);
