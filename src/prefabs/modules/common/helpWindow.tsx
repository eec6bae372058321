import { CommonHelpView } from "#core/common/CommonHelpView";
import { ScrollColumn } from "#look/lists";
import { Paragraph } from "#look/rules";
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
				<ScrollColumn name="text" size={room} align="left">
					<Paragraph name="detail" maxWidth={room[0] - 20} />
				</ScrollColumn>
			</Popup>
		</CommonHelpView>
	);
}
