/*
 * Builds a loading screen with a progress bar, a title and a looping effect over a dim frame that
 * fills the screen and blocks input. Nothing here starts hidden, so it covers the screen once
 * created.
 */
import { MavoPath } from "#config/MavoPath";
import { Frame } from "#core/look/Frame";
import { EffectNode } from "#engine/EffectNode";
import { InputBlocker } from "#engine/InputBlocker";
import { Bar } from "#look/bars";
import { fill } from "#look/places";
import { PopupTitle } from "#look/texts";
import { LoadingReportView } from "#modules/loading/LoadingReportView";

export default (
	<LoadingReportView name="loading_report_ui">
		<Frame frame="dim" with={[fill, <InputBlocker />]} />
		<EffectNode loop path={`${MavoPath.EFFECT}loading/LoadNewEff`} y={80} />
		<PopupTitle text="两军列阵" y={-10} />
		<Bar name="progress" size={[420, 14]} y={-56} />
	</LoadingReportView>
);
