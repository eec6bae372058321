import { BoundList } from "#engine/BoundList";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { PopupWindow } from "#look/windows";
import { CommandSoldierSelectPopView } from "#modules/command/troops/CommandSoldierSelectPopView";
import { RateGrid } from "../../general/com/soldiers";
import { armyRow, SkillRow } from "../parts";

export default (
	<CommandSoldierSelectPopView name="CommandSoldierSelectPopUI">
		<PopupWindow title="统领精锐" size={[1000, 540]}>
			<BoundList
				name="list"
				size={[424, 420]}
				x={-254}
				y={-26}
				gap={4}
				row={armyRow(400)}
			>
				<ScrollBar />
			</BoundList>
			<RateGrid name="rates" x={218} y={98} />
			<SkillRow x={218} y={-74} />
			<GiltButton name="btnSure" x={218} y={-202} />
		</PopupWindow>
	</CommandSoldierSelectPopView>
);
