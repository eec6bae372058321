import { GiltButton } from "#look/buttons";
import { SweepView } from "#modules/ancient_city/SweepView";
import { logLine, RunWindow } from "./parts";

export default (
	<SweepView name="sweep_view" logLine={logLine}>
		<RunWindow>
			<GiltButton name="btn_start" x={296} y={-252} />
		</RunWindow>
	</SweepView>
);
