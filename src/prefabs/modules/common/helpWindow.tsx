import { CommonHelpView } from "#core/common/CommonHelpView";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { ScrollBar } from "#look/lists";
import { Popup } from "#look/windows";

const SIDE = 44;
/** Title and rim. */
const AROUND = 114;

/** A help window as high as its text; beyond this size the text scrolls. */
export function helpWindow(name: string, size: readonly [number, number]) {
	const room = [size[0] - 2 * SIDE, size[1] - AROUND] as const;
	return (
		<CommonHelpView name={name}>
			<Popup title="#5197#" width={size[0]}>
				<ScrollView name="text" size={room}>
					<Group name="content" size={room} anchor={[0.5, 1]}>
						<RichText
							name="detail"
							anchor={[0, 1]}
							x={-room[0] / 2}
							fontSize={22}
							lineHeight={36}
							maxWidth={room[0] - 20}
						/>
					</Group>
					<ScrollBar />
				</ScrollView>
			</Popup>
		</CommonHelpView>
	);
}
