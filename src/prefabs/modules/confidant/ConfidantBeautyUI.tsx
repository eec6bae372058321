/*
 * Shows a figure at full screen before the terrace scene, using the shared `FigureScreen` layout.
 */
import { Cover } from "#engine/Cover";
import { Sprite } from "#engine/Sprite";
import { ConfidantBeautyUI } from "#modules/confidant/ConfidantBeautyUI";
import { TERRACE_SCENE } from "#modules/confidant/household";
import { FigureScreen } from "./figureScreen";

/**
 * The scene is passed as a child, which `FigureScreen` places ahead of the figure and so behind
 * it.
 */
export default (
	<ConfidantBeautyUI name="ConfidantBeautyUI">
		<FigureScreen figureHeight={720} nameY={-150}>
			<Sprite path={TERRACE_SCENE} size={[1334, 750]} with={[<Cover />]} />
		</FigureScreen>
	</ConfidantBeautyUI>
);
