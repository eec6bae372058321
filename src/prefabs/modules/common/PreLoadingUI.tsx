/*
 * Fills the screen with a darkened scene, a title and a request to wait.
 */
import { Frame } from "#core/look/Frame";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";
import { WIDEST } from "#look/scenery";
import { PopupTitle, SceneText } from "#look/texts";
import { PreLoadingView } from "#modules/new_world/PreLoadingView";

/**
 * The dimming frame comes after the picture and before the texts, so it darkens the scene but
 * leaves the words bright.
 */
export default (
	<PreLoadingView name="PreLoadingUI">
		<Group name="bg" with={[fill]}>
			<Sprite path="ui/login/scene" size={WIDEST} with={[<Cover />]} />
			<Frame frame="dim" opacity={120} with={[fill]} />
			{/* The ring of whatever loads turns between them. */}
			<PopupTitle text="天下争霸" y={170} outline={4} />
			<SceneText text="正在铺开天下舆图，请稍候…" fontSize={22} y={-120} />
		</Group>
	</PreLoadingView>
);
