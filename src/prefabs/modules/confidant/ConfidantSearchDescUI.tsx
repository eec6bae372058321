import { RulesView } from "#core/common/RulesView";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { LEFT } from "#look/places";
import { ListText } from "#look/texts";
import { Popup } from "#look/windows";

/** Numbers of the rules' texts. */
const [FIRST, LAST] = [80157, 80173];

export default (
	<RulesView name="ConfidantSearchDescUI">
		<Popup title="#6544#" width={680}>
			<Layout direction="column" hug="both">
				{Array.from({ length: LAST - FIRST + 1 }, (_, i) => (
					<Group size={[604, 30]}>
						<Frame frame="section_diamond" x={-292} scale={0.6} />
						<ListText
							text={`#${FIRST + i}#`}
							x={-274}
							anchor={LEFT}
							room={576}
						/>
					</Group>
				))}
			</Layout>
		</Popup>
	</RulesView>
);
