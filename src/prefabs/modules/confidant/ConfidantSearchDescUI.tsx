import { RulesView } from "#core/common/RulesView";
import { ScrollColumn } from "#look/lists";
import { BodyText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";

const WIDTH = 664;

/** Numbers of the rules' texts, by what they are about. */
const SECTIONS = {
	寻访: [80157, 80158, 80159, 80160, 80170],
	交谈: [80161, 80162, 80163],
	红颜: [80164, 80165, 80166, 80167, 80168, 80169],
	自动寻访: [80171, 80172, 80173],
};

export default (
	<RulesView name="ConfidantSearchDescUI">
		<Popup title="#6544#" width={760}>
			<ScrollColumn size={[684, 500]} width={WIDTH} align="left" gap={6}>
				{Object.entries(SECTIONS).map(([title, numbers]) => [
					<SectionTitle title={title} size={[WIDTH, 40]} />,
					numbers.map((number) => (
						<BodyText
							text={`#${number}#`}
							fontSize={20}
							size={[WIDTH, 0]}
							overflow="grow"
						/>
					)),
				])}
			</ScrollColumn>
		</Popup>
	</RulesView>
);
