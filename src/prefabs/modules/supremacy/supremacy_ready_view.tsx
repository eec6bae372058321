import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton } from "#look/buttons";
import { PopupWindow, SectionTitle } from "#look/windows";
import { ReadyView } from "#modules/supremacy/ReadyView";

export default (
	<ReadyView name="supremacy_ready_view">
		<PopupWindow title="#50214#" size={[700, 460]}>
			<Sprite name="title_picture" y={110} />
			<RichText
				name="target"
				fontSize={22}
				maxWidth={600}
				align="center"
				y={48}
			/>
			<SectionTitle title="#50215#" size={[560, 34]} y={-6} />
			<RichText
				name="features"
				fontSize={20}
				maxWidth={560}
				align="center"
				y={-66}
			/>
			<GiltButton name="go_btn" text="#18137#" y={-160} />
		</PopupWindow>
	</ReadyView>
);
