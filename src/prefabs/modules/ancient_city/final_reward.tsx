/*
 * Lays out the pop-up that closes an exploration, with a picture beside the rewards and three
 * buttons below. The rewards line has no cells of its own: RewardTally is given the cell to use,
 * and the line's width grows from 0 around its centre at x 119, which is also the centre of the
 * well behind it.
 */
import { PayButton } from "#core/common/PayButton";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { Landscape } from "#look/painting";
import { NoteText, PartTitle } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { FinalReward } from "#modules/ancient_city/FinalReward";
import { RewardTally } from "#modules/ancient_city/RewardTally";
import { rewardCell } from "./parts";

/**
 * The notes 48 above the two pay buttons name their limits, 2 and 5 times, as fixed text, so a
 * change of those limits must be made here too.
 */
export default (
	<FinalReward name="final_reward">
		<PopupWindow title="#50912#" size={[800, 480]}>
			<Landscape path="images/MapBg/land331" size={[228, 230]} x={-248} y={40}>
				<Sprite
					path="images/AncientCity/treasure_at_dusk"
					scale={0.56}
					y={18}
				/>
			</Landscape>
			<Well size={[486, 230]} x={119} y={40} />
			<PartTitle name="rate" fontSize={30} x={119} y={118} />
			<Layout
				name="rewards"
				hug="width"
				gap={24}
				size={[0, 98]}
				x={119}
				y={26}
				with={[<RewardTally cell={rewardCell(98)} />]}
			/>
			<PayButton
				name="btn_small"
				kind="patina"
				text="#50916#"
				x={-250}
				y={-170}
			/>
			<PayButton name="btn_big" kind="patina" text="#50917#" y={-170} />
			<NoteText name="small_done" text="至多提升至2倍" x={-250} y={-122} />
			<NoteText name="big_done" text="至多提升至5倍" y={-122} />
			<GiltButton name="btn_take" text="#4745#" x={250} y={-170} />
		</PopupWindow>
	</FinalReward>
);
