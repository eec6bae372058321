/*
 * Builds the waiting screen for a log-in handled elsewhere: a notice and a button to try again,
 * without a board. Both are active from the start, so the retry is visible while waiting.
 */
import { Frame } from "#core/look/Frame";
import { LoginScene } from "#look/scenery";
import { SceneText } from "#look/texts";
import { LoginBySDKView } from "#modules/login/LoginBySDKView";
import { SlowButton } from "#modules/login/SlowButton";
import { Content } from "./parts";

export default (
	<LoginBySDKView name="LoginBySDKUI">
		<LoginScene />
		<Content>
			<Frame frame="toast" size={[420, 48]} y={-220}>
				<SceneText text="正在登录，请稍候…" fontSize={22} />
			</Frame>
			<SlowButton
				name="btnAgain"
				text="重新登录"
				kind="patina"
				size={[200, 56]}
				y={-292}
			/>
		</Content>
	</LoginBySDKView>
);
