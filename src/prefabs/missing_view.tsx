/*
 * Shows a small popup saying that this place is not open yet; its `name` note gets no text here.
 */
import { MissingView } from "#core/common/MissingView";
import { BodyText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";

export default (
	<MissingView name="missing_view" size={[640, 300]}>
		<PopupWindow title="尚未开放" size={[640, 300]}>
			<BodyText text="此处正在营造，敬请期待。" y={10} />
			<NoteText name="name" y={-50} />
		</PopupWindow>
	</MissingView>
);
