/*
 * Builds one server group entry: a framed ground with a centred name that shrinks to fit.
 */
import { RowFrame } from "#core/look/RowFrame";
import { ListText } from "#look/texts";
import { ServerGroupView } from "#modules/server/ServerGroupView";

export default (
	<ServerGroupView size={[196, 72]}>
		<RowFrame name="ground" size={[196, 72]} />
		<ListText name="name" size={[176, 28]} align="center" overflow="shrink" />
	</ServerGroupView>
);
