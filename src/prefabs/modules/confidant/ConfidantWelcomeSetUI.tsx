import { BoundList } from "#engine/BoundList";
import { GiltButton } from "#look/buttons";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { ConfidantWelcomeSetUI } from "#modules/confidant/ConfidantWelcomeSetUI";
import { cardRow } from "./parts";

export default (
	<ConfidantWelcomeSetUI name="ConfidantWelcomeSetUI">
		<Popup title="迎宾佳人" width={760}>
			<BoundList name="beauties" size={[672, 316]} {...cardRow} />
			<NoteText text="每次进入游戏，她都会在主城迎候主公" fontSize={20} />
			<GiltButton name="btnSure" text="#8#" />
		</Popup>
	</ConfidantWelcomeSetUI>
);
