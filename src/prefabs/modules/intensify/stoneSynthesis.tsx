/*
 * Offers the same stone combining block as the tab, in a popup of its own.
 */
import { Popup } from "#look/windows";
import { StoneSynthesisView } from "#modules/intensify/StoneSynthesisView";
import { Stones } from "./stones";

export default (
	<StoneSynthesisView name="stoneSynthesis">
		<Popup title="宝石合成" width={580}>
			<Stones />
		</Popup>
	</StoneSynthesisView>
);
