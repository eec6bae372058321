/*
 * Shows a guide picture over the whole screen, with a ground that keeps taps from what lies below.
 * The words for going on start hidden.
 */
import { Frame } from "#core/look/Frame";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";
import { SceneText } from "#look/texts";
import { GuideImgPanel } from "#modules/new_guide/GuideImgPanel";

export default (
	<GuideImgPanel name="guide_img_panel">
		<Frame name="bg" frame="window_ground" with={[<InputBlocker />, fill]} />
		<Sprite name="img" size={[1334, 750]} />
		<Sprite name="desc" fillFrom="right" x={360} rawSize />
		<SceneText name="continueLb" text="#30025#" y={-320} active={false} />
	</GuideImgPanel>
);
