/*
 * Builds a scrolling popup of rules from a run of consecutive text numbers.
 */
import { RulesView } from "#core/common/RulesView";
import { ScrollColumn } from "#look/lists";
import { ListText } from "#look/texts";
import { Popup } from "#look/windows";

const WIDTH = 664;
/** Numbers of the rules' texts. */
const [FIRST, LAST] = [80157, 80173];

/**
 * Both ends are included: 80173 - 80157 + 1 = 17 texts, from `#80157#` to `#80173#`. Height 0 with
 * `grow` lets a text take the height its lines need.
 */
export default (
	<RulesView name="ConfidantSearchDescUI">
		<Popup title="#6544#" width={760}>
			<ScrollColumn size={[684, 500]} width={WIDTH} align="left" gap={11}>
				{Array.from({ length: LAST - FIRST + 1 }, (_, i) => (
					<ListText
						text={`#${FIRST + i}#`}
						size={[WIDTH, 0]}
						overflow="grow"
						align="left"
					/>
				))}
			</ScrollColumn>
		</Popup>
	</RulesView>
);
