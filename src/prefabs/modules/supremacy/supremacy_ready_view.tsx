/*
 * Lays out the popup that presents a supremacy stage: a painting on the left, and on the right a
 * centred column with the title picture, the target and the features. The title picture has no
 * path here and the two rich texts have no text.
 */
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { Painting } from "#look/painting";
import { Popup, SectionTitle } from "#look/windows";
import { ReadyView } from "#modules/supremacy/ReadyView";

/**
 * Width of the text column and of everything in it that wraps. Centred on 147, the column ends at
 * 382, the edge of the 764 stage.
 */
const WIDTH = 470;

export default (
	<ReadyView name="supremacy_ready_view">
		<Popup title="#50214#" width={840}>
			<Group name="stage" size={[764, 368]}>
				<Painting name="scene" size={[262, 368]} x={-251} />
				<Layout
					name="texts"
					direction="column"
					size={[WIDTH, 368]}
					valign="middle"
					gap={18}
					x={147}
				>
					<Sprite name="title_picture" />
					<RichText
						name="target"
						fontSize={22}
						maxWidth={WIDTH}
						align="center"
					/>
					<SectionTitle title="#50215#" size={[WIDTH, 34]} />
					<RichText
						name="features"
						fontSize={20}
						maxWidth={WIDTH}
						align="center"
					/>
				</Layout>
			</Group>
			<GiltButton name="go_btn" text="#18137#" />
		</Popup>
	</ReadyView>
);
