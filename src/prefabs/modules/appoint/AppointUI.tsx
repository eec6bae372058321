/*
 * Sets the three tiers side by side above a line with the latest gains. Each tier is 430 wide, so
 * steps of 440 leave gaps of 10 and the row spans 1310, the width of the line below.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, PartTitle } from "#look/texts";
import { Panel } from "#look/windows";
import { AppointUI } from "#modules/appoint/AppointUI";
import { TAB_SIZE } from "../intensify/parts";
import { Final, Gold, Silver } from "./tiers";

/**
 * The hint and the rewards start at the same x, the hint standing in while there are none.
 */
export default (
	<AppointUI name="AppointUI" size={TAB_SIZE}>
		<Silver x={-440} />
		<Gold />
		<Final x={440} />
		<Panel name="log" size={[1310, 52]} y={-275}>
			<PartTitle text="最近获得" fontSize={24} anchor={LEFT} x={-636} />
			<NoteText
				name="none"
				text="新的委任所得会列在这里"
				fontSize={20}
				anchor={LEFT}
				x={-516}
			/>
			<GoodsLine name="rewards" anchor={LEFT} x={-516} />
			<ListText
				name="weapon"
				color={colors.gain}
				room={480}
				anchor={RIGHT}
				x={636}
			/>
		</Panel>
	</AppointUI>
);
