import { CommonHelpView } from "#core/common/CommonHelpView";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { ScrollBar } from "#look/lists";
import { PopupWindow } from "#look/windows";

const SIDE = 44;
const TOP = 84;
const BOTTOM = 36;

/** A help window of this size. */
export function helpWindow(name: string, size: readonly [number, number]) {
	const room = [size[0] - 2 * SIDE, size[1] - TOP - BOTTOM] as const;
	const width = room[0] - 20;
	return (
		<CommonHelpView name={name}>
			<PopupWindow title="#5197#" size={size}>
				<ScrollView name="text" size={room} with={[<Align top={TOP} />]}>
					<Group name="content" size={room} anchor={[0.5, 1]}>
						<RichText
							name="detail"
							anchor={[0, 1]}
							x={-room[0] / 2}
							fontSize={22}
							lineHeight={36}
							maxWidth={width}
						/>
					</Group>
					<ScrollBar />
				</ScrollView>
			</PopupWindow>
		</CommonHelpView>
	);
}
