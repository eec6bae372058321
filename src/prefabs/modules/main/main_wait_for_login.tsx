/*
 * Shows the log-in scene with a card that tells the player to wait.
 */
import { MavoPath } from "#config/MavoPath";
import { Frame } from "#core/look/Frame";
import { EffectNode } from "#engine/EffectNode";
import { LoginScene } from "#look/scenery";
import { SceneText } from "#look/texts";
import { MainWaitForView } from "#modules/main/MainWaitForView";
import { Content } from "../login/parts";

/**
 * The effect loops because the wait has no fixed length. It stands above the card's middle, at 24,
 * and the text below it, at -54.
 */
export default (
	<MainWaitForView name="main_wait_for_login">
		<LoginScene />
		<Content>
			<Frame frame="card" size={[360, 170]} y={-210}>
				<EffectNode loop path={`${MavoPath.EFFECT}loading/LoadNewEff`} y={24} />
				<SceneText text="正在登录，请稍候…" fontSize={22} y={-54} />
			</Frame>
		</Content>
	</MainWaitForView>
);
