/*
 * Builds a loading cover: a looping effect and a caption in a screen-filling group that blocks
 * input. The group starts inactive while the root around it stays active.
 */
import { MavoPath } from "#config/MavoPath";
import { LoadingView } from "#core/common/LoadingView";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { fill } from "#look/places";
import { SceneText } from "#look/texts";

export default (
	<LoadingView name="LoadingUI">
		<Group name="display" active={false} with={[fill, <InputBlocker />]}>
			<EffectNode loop path={`${MavoPath.EFFECT}loading/LoadNewEff`} y={20} />
			<SceneText text="加载中..." y={-50} />
		</Group>
	</LoadingView>
);
