/*
 * Lays out the popup for a newly gained skin: the soldier's card on the left, its rates on the
 * right, a line of text and a single confirm button. The name has room for 240, ending at x -26,
 * before the rates begin at 1.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ListText, PartTitle } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralGetSkinPopView } from "#modules/general/soldiers/GeneralGetSkinPopView";
import { SoldierCard } from "#modules/general/soldiers/SoldierCard";
import { RateColumn, SoldierPicture } from "../com/soldiers";

export default (
	<GeneralGetSkinPopView name="GeneralGetSkinPopUI">
		<Popup title="获得皮肤">
			<Well name="skin" size={[564, 244]}>
				<SoldierCard name="card" x={-146}>
					<SoldierPicture side={168} y={20} />
					<PartTitle name="nameLb" y={-90} room={240} />
				</SoldierCard>
				<RateColumn size={[250, 204]} x={126} />
			</Well>
			<ListText name="desc" size={[564, 28]} overflow="grow" align="center" />
			<ConfirmRow name="buttons" single />
		</Popup>
	</GeneralGetSkinPopView>
);
