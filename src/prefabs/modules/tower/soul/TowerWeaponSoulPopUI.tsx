/*
 * Lays out the soul overview: an explanation, the shared soul columns, and a foot with the stock
 * and the inject button. The stock is anchored on its right at x -124, so a longer number grows
 * away from the centred button.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { Group } from "#engine/Group";
import { GiltButton } from "#look/buttons";
import { RIGHT } from "#look/places";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { TowerWeaponSoulPopView } from "#modules/tower/soul/TowerWeaponSoulPopView";
import { SoulColumns } from "../parts";

export default (
	<TowerWeaponSoulPopView name="TowerWeaponSoulPopUI">
		<Popup title="将魂" width={976}>
			<NoteText
				text="注入的魂力随机分予五魂，每升一级，全体武将的战力随之提升"
				fontSize={20}
			/>
			<SoulColumns />
			<Group name="foot" size={[900, 64]}>
				<GoodsLine name="stock" named x={-124} anchor={RIGHT} />
				<GiltButton name="btn_inject" text="#2463#" />
			</Group>
		</Popup>
	</TowerWeaponSoulPopView>
);
