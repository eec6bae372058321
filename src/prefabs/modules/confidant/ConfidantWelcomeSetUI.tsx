/*
 * Builds a popup for choosing who welcomes the player, with a pick list laid over a painting of
 * the terrace and a button to confirm.
 */
import { PickList } from "#core/look/PickList";
import { GiltButton } from "#look/buttons";
import { Painting } from "#look/painting";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { ConfidantWelcomeSetUI } from "#modules/confidant/ConfidantWelcomeSetUI";
import { TERRACE_SCENE } from "#modules/confidant/household";
import { cardRow } from "./parts";

/**
 * `cardRow` is spread last, so a prop it sets wins over the same prop written before it.
 */
export default (
	<ConfidantWelcomeSetUI name="ConfidantWelcomeSetUI">
		<Popup title="迎宾佳人" width={760}>
			<Painting path={TERRACE_SCENE} size={[684, 384]}>
				<PickList name="beauties" size={[672, 316]} {...cardRow} />
			</Painting>
			<NoteText text="每次进入游戏，她都会在主城迎候主公" fontSize={20} />
			<GiltButton name="btnSure" text="#8#" />
		</Popup>
	</ConfidantWelcomeSetUI>
);
