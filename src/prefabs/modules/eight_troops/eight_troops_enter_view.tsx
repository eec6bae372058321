/*
 * Opens the way into the trial of formations: a painted scene with a strategist, the progress so
 * far, and buttons for the rules, the ranking and entering.
 */
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Landscape } from "#look/painting";
import { SceneText } from "#look/texts";
import { Popup } from "#look/windows";
import { EightTroopsEnterView } from "#modules/eight_troops/EightTroopsEnterView";

/**
 * The caption stands left of the middle to keep clear of the figure at 386. The fifteen in it is
 * fixed text and does not follow the progress bar.
 */
export default (
	<EightTroopsEnterView name="eight_troops_enter_view">
		<Popup title="破阵" width={760}>
			<Landscape
				name="scene"
				path="images/MapBg/zc314"
				size={[684, 320]}
				within={
					// So low that the frame hides where he fades
					<Sprite
						path="images/GeneralBust/zhugeliang"
						x={386}
						y={-44}
						scale={2.27}
					/>
				}
			>
				<SceneText
					text="连破十五阵，方可直取中军"
					x={-120}
					y={-130}
					fontSize={24}
				/>
			</Landscape>
			<Bar name="progress" text="" size={[684, 24]} />
			<Group name="buttons" size={[684, 60]}>
				<PatinaButton name="btn_explain" text="规则" x={-242} />
				<PatinaButton name="btn_rank" text="排行" />
				<GiltButton name="btn_enter" text="入阵" x={242} />
			</Group>
		</Popup>
	</EightTroopsEnterView>
);
