import { HyperTextItem } from "#core/common/HyperTextItem";
import { Frame } from "#core/look/Frame";
import { Clip } from "#engine/Clip";
import { RichText } from "#engine/RichText";

export default (
	<HyperTextItem name="HyperTextItem" size={[420, 48]} with={[<Clip />]}>
		<Frame name="bg" frame="toast" />
		{/* Fetched ahead: a refusal may tell that the line is broken. */}
		<Frame frame="toast_warning" active={false} />
		<RichText name="text" align="center" />
	</HyperTextItem>
);
