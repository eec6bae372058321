/*
 * Lets the player choose an army on the left and see its rates and skills on the right, with one
 * button to confirm.
 */
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { ListText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { CommandSoldierSelectPopView } from "#modules/command/troops/CommandSoldierSelectPopView";
import { RateGrid, SoldierPicture } from "../../general/com/soldiers";
import { armyRow, SkillRow } from "../parts";

/**
 * The list's height of 176 fits two rows, 2 × 84 + 4 = 172, and the rest scrolls. Rows and card
 * are both 400 wide around x -262, so their edges line up.
 */
export default (
	<CommandSoldierSelectPopView name="CommandSoldierSelectPopUI">
		<PopupWindow title="统领精锐" size={[1000, 540]}>
			<PickList
				name="list"
				size={[424, 176]}
				x={-262}
				y={96}
				gap={4}
				row={armyRow(400)}
			>
				<ScrollBar />
			</PickList>
			<Frame name="card" frame="well" size={[400, 224]} x={-262} y={-116}>
				<SoldierPicture side={172} x={-102} />
				<ListText
					name="desc"
					overflow="grow"
					size={[194, 0]}
					x={-6}
					anchor={LEFT}
				/>
			</Frame>
			<RateGrid name="rates" x={218} y={98} />
			<SkillRow x={218} y={-74} />
			<GiltButton name="btnSure" x={218} y={-202} />
		</PopupWindow>
	</CommandSoldierSelectPopView>
);
