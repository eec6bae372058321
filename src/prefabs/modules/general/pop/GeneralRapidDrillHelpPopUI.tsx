/*
 * Lays out a help popup of fixed, numbered lines, each with a picture.
 */
import { Sprite } from "#engine/Sprite";
import { BodyText, PartTitle } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralRapidDrillHelpPopView } from "#modules/general/drill/GeneralRapidDrillHelpPopView";

/**
 * Pairs of text and picture; adding a pair adds a line, and the numbers follow from the order,
 * starting at 1.
 */
const LINES = [
	["#20069#", "images/MenuIcon/hourglass"],
	["#20070#", "images/MenuIcon/attack"],
] as const;

/**
 * The text is clipped at 420 by 80, so a longer one loses its end instead of growing over the
 * well.
 */
export default (
	<GeneralRapidDrillHelpPopView name="GeneralRapidDrillHelpPopUI">
		<Popup title="#3947#" gap={10}>
			{LINES.map(([text, picture], i) => (
				<Well size={[564, 96]}>
					<Sprite path={picture} size={[56, 56]} x={-236} />
					<PartTitle text={`${i + 1}.`} x={-180} />
					<BodyText
						text={text}
						size={[420, 80]}
						x={52}
						overflow="clip"
						align="left"
					/>
				</Well>
			))}
		</Popup>
	</GeneralRapidDrillHelpPopView>
);
