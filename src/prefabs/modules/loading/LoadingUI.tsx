import { MavoPath } from "#config/MavoPath";
import { LoadingView } from "#core/common/LoadingView";
import { Align } from "#engine/Align";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { SceneText } from "#look/texts";

export default (
	<LoadingView name="LoadingUI">
		<Group
			name="display"
			active={false}
			with={[<Align left={0} right={0} top={0} bottom={0} />, <InputBlocker />]}
		>
			<EffectNode loop path={`${MavoPath.EFFECT}loading/LoadNewEff`} y={20} />
			<SceneText text="加载中..." y={-50} />
		</Group>
	</LoadingView>
);
