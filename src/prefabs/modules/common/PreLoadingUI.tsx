import { Cover } from "#engine/Cover";
import { Sprite } from "#engine/Sprite";
import { PreLoadingView } from "#modules/new_world/PreLoadingView";

export default (
	<PreLoadingView name="PreLoadingUI">
		<Sprite
			name="bg"
			path="images/NewWorld/season_map"
			size={[400, 300]}
			with={[<Cover />]}
		/>
	</PreLoadingView>
);
