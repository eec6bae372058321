/*
 * Lays out a 760-wide popup with a seal cell and a line of effects text on a gold stand, above a
 * confirm row.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { Stand } from "#look/facts";
import { SceneText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralSealRewardPopView } from "#modules/general/seal/GeneralSealRewardPopView";
import { SealCell } from "../seal/parts";

/**
 * SealCell hangs its name 150 / 2 + 24 = 99 below its own centre, which is 46 - 99 = -53 on the
 * stand, so the effects line at -110 stays clear of it.
 */
export default (
	<GeneralSealRewardPopView name="GeneralSealRewardPopUI">
		<Popup title="获得兵符" width={760}>
			<Stand cloth="gold" size={[684, 310]}>
				<SealCell side={150} y={46} />
				<SceneText name="effects" room={660} color={colors.gain} y={-110} />
			</Stand>
			<ConfirmRow name="buttons" single />
		</Popup>
	</GeneralSealRewardPopView>
);
