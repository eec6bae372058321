import { MavoPath } from "#config/MavoPath";
import { Frame } from "#core/look/Frame";
import { EffectNode } from "#engine/EffectNode";
import { LoginScene } from "#look/scenery";
import { SceneText } from "#look/texts";
import { MainWaitForView } from "#modules/main/MainWaitForView";
import { Content } from "../login/parts";

export default (
	<MainWaitForView name="main_wait_for_login">
		<LoginScene />
		<Content>
			<EffectNode loop path={`${MavoPath.EFFECT}loading/LoadNewEff`} y={-160} />
			<Frame frame="toast" size={[420, 48]} y={-250}>
				<SceneText text="正在登录，请稍候…" fontSize={22} />
			</Frame>
		</Content>
	</MainWaitForView>
);
