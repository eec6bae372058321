import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { Popup, SectionTitle } from "#look/windows";
import { ReadyView } from "#modules/supremacy/ReadyView";

export default (
	<ReadyView name="supremacy_ready_view">
		<Popup title="#50214#" width={700}>
			<Sprite name="title_picture" />
			<RichText name="target" fontSize={22} maxWidth={600} align="center" />
			<SectionTitle title="#50215#" size={[560, 34]} />
			<RichText name="features" fontSize={20} maxWidth={560} align="center" />
			<GiltButton name="go_btn" text="#18137#" />
		</Popup>
	</ReadyView>
);
