/*
 * Shows a figure at full screen with a greeting beside her, on the shared `FigureScreen` layout.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { BodyText } from "#look/texts";
import { ConfidantWelcomeUI } from "#modules/confidant/ConfidantBeautyUI";
import { FigureScreen } from "./figureScreen";

/**
 * The greeting is centred on x 290, as is the name card in `FigureScreen`. `nameY` is left out, so
 * the card stays at its default of 90, above the greeting.
 */
export default (
	<ConfidantWelcomeUI name="ConfidantWelcomeUI">
		<FigureScreen figureHeight={640}>
			<Frame
				frame="tooltip"
				size={[480, 110]}
				with={[<Align middleX={290} bottom={200} />]}
			>
				<BodyText
					name="greeting"
					size={[420, 36]}
					overflow="grow"
					fontSize={22}
				/>
			</Frame>
		</FigureScreen>
	</ConfidantWelcomeUI>
);
