/*
 * Shows a land with a single order, built from the same parts as the larger land window but placed
 * at fixed offsets.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { PopupWindow } from "#look/windows";
import { NewWorldSingleLandInfoView } from "#modules/new_world/resource/NewWorldSingleLandInfoView";
import { LandOrder, LandScene, LandYield } from "./landParts";

/**
 * The order is visible from the start here, and its count of times left lands at -142 + 48 = -94,
 * below the countdown at -50.
 */
export default (
	<NewWorldSingleLandInfoView name="new_world_single_land_info_view">
		<PopupWindow size={[840, 430]}>
			<LandScene size={[360, 306]} x={-202} y={-24} />
			<LandYield width={380} x={192} y={108} />
			<RichText
				name="occupiers"
				fontSize={22}
				color={colors.body}
				x={192}
				y={-12}
			/>
			<Countdown name="time" x={192} y={-50} />
			<LandOrder name="occupy" text="#19010#" kind="gilt" x={192} y={-142} />
		</PopupWindow>
	</NewWorldSingleLandInfoView>
);
