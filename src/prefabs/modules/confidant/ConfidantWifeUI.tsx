/*
 * Builds the household window, with the children on the left and the wife's info on the right. It
 * reuses the stage, info panel, bubbles and events of the confidants' window at the same
 * positions, but has no search panel.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { CinnabarButton, PatinaButton } from "#look/buttons";
import { SceneText } from "#look/texts";
import { ScreenWindow } from "#look/windows";
import { ConfidantWifeUI } from "#modules/confidant/ConfidantWifeUI";
import { Children } from "../child/parts";
import { InfoPanel } from "./infoPanel";
import { Bubble, EventPanel, OwnBubble, STAGE } from "./parts";

/**
 * `noWife` starts hidden while `InfoPanel` is given no such flag. The notice comes after the panel
 * and before the picture frame, so it lies over the first and under the second.
 */
export default (
	<ConfidantWifeUI name="ConfidantWifeUI">
		<ScreenWindow title="内宅" goods={MONEY}>
			<Children x={-505}>
				<PatinaButton name="btnSchool" text="#3337#" y={-280} />
			</Children>
			<Group name="rightView" size={STAGE} x={155}>
				<InfoPanel />
				<Frame name="noWife" frame="toast" size={[640, 64]} active={false}>
					<SceneText text="内宅空置，主公尚无夫人" fontSize={24} />
				</Frame>
				<Frame frame="picture_frame" size={STAGE} />
				<CinnabarButton
					name="btnBreak"
					text="和离"
					size={[140, 56]}
					x={-398}
					y={-264}
				/>
				<Bubble x={-160} y={-102} />
				<OwnBubble />
				<EventPanel />
			</Group>
		</ScreenWindow>
	</ConfidantWifeUI>
);
