/*
 * Fills the shared run window for a sweep, with a single button to start it.
 */
import { PayButton } from "#core/common/PayButton";
import { SweepView } from "#modules/ancient_city/SweepView";
import { logLine, RunWindow } from "./parts";

/**
 * The button stands right of the column's centre at 296, as its price goes to its left.
 */
export default (
	<SweepView name="sweep_view" logLine={logLine}>
		<RunWindow>
			<PayButton name="btn_start" priceAt="left" x={384} y={-252} />
		</RunWindow>
	</SweepView>
);
