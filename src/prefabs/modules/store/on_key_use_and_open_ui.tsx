/*
 * Lays out the content for using or opening several goods at once: the quantity box on top and one
 * line below. "desc" and "gain" share y -76, so showing both would print one over the other.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Layout } from "#engine/Layout";
import { BodyText, NoteText } from "#look/texts";
import { OnKeyUseOrOpenView } from "#modules/store/OnKeyUseOrOpenView";
import { Quantity } from "./parts";

export default (
	<OnKeyUseOrOpenView name="on_key_use_and_open_ui" size={[590, 190]}>
		<Quantity y={20} />
		<BodyText name="desc" room={560} y={-76} />
		<Layout name="gain" hug="both" gap={10} y={-76}>
			<NoteText text="可获得" fontSize={22} />
			<GoodsLine name="goods" />
		</Layout>
	</OnKeyUseOrOpenView>
);
